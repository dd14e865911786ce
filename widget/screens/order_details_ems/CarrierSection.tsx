import { kAPP_CURRENCY } from "../../script/settings";
import { t as own } from "../../script/texts/fixed/checkout";
import { carrierName } from "../../shop/checkout/carriers/carrierNames";
import { carrierDates } from "../../shop/checkout/carriers/carriers";
import { Choice } from "../../ui/Choice";
import { Retry } from "../../ui/Retry";
import { carrier, chooseCarrier, offer, refreshOffer } from "./delivery";
import { home } from "./homeAddress";
import { markedGap, places } from "./marks";

function Carriers() {
  const offered = offer.value;
  if (offered.state === "asking") {
    return (
      <div role="status" aria-label={own.loading}>
        {[1, 2, 3].map((line) => (
          <div key={line} class="carrier-shape">
            <div class="skeleton line" />
            <div class="skeleton line" />
          </div>
        ))}
      </div>
    );
  }
  if (offered.state !== "known") return <Retry onAgain={refreshOffer}>{own.no_carrier_answer}</Retry>;
  if (offered.carriers.length === 0) return <p class="wrong">{own.no_carriers}</p>;
  return (
    <div role="radiogroup" aria-labelledby="carriers">
      {offered.carriers.map((option) => (
        <Choice
          key={option.expressCompany}
          state={option === carrier.value ? "chosen" : "free"}
          onChoose={() => chooseCarrier(option)}
        >
          <span class="carrier-name">
            <b>{carrierName(option.expressCompany)}.</b>
            <span>
              {own.fee}
              {option.price}
              {kAPP_CURRENCY}
            </span>
          </span>
          <span class="quiet">
            {own.delivery_dates}
            <br />
            {carrierDates(option, Date.now())}.
          </span>
        </Choice>
      ))}
    </div>
  );
}

/** Who brings the order. Without an address nobody can be asked. */
export function CarrierSection() {
  if (!home.value) return null;
  return (
    <section class="card carriers" id={places.carrier} tabIndex={-1}>
      <h2 class="heading" id="carriers">
        {own.delivery_method}
      </h2>
      <Carriers />
      {markedGap.value?.at === "carrier" && <p class="wrong">{own.choose_carrier}</p>}
    </section>
  );
}

/*
 * Shows the carriers for the order with their fees and dates, and lets the customer choose one.
 * `Carriers` tests the special cases in a fixed order before it lists the offer. A tap goes to
 * `chooseCarrier`, which stores the choice; the tick moves only when `carrier` is computed anew
 * from the stored order.
 */
import type { TempOrder } from "../../records/checkout";
import { kAPP_CURRENCY } from "../../script/settings";
import { t as own } from "../../script/texts/fixed/checkout";
import { carrierName } from "../../shop/checkout/carriers/carrierNames";
import { carrierDates, deliveredFree, plannedDates } from "../../shop/checkout/carriers/carriers";
import { order } from "../../shop/checkout/confirmation/confirmation";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { Choice } from "../../ui/fields/Choice";
import { Retry } from "../../ui/loading/Retry";
import { carrier, chooseCarrier, offer, refreshOffer } from "./delivery";
import { atPoint, home, pointChosen, pointMissing } from "./homeAddress";
import { markedGap, places } from "./marks";

const CarrierLine = ({ company, fee, dates }: { company: string; fee: string | number; dates: string }) => (
  <>
    <span class="carrier-name">
      <b>{carrierName(company)}.</b>
      <span>
        {own.fee}
        {fee}
        {kAPP_CURRENCY}
      </span>
    </span>
    <span class="quiet">
      {own.delivery_dates}
      <br />
      {dates}
    </span>
  </>
);

/** A pick-up point has one fixed carrier: there is nothing to choose. */
function PointCarrier({ shown }: { shown: TempOrder }) {
  // The fee is 0 when delivery is free, otherwise the order's own cost with two decimals: 5
  // becomes "5.00".
  const { planExpressCompany, deliveryCost } = partOf(shown);
  const dates = plannedDates(partOf(shown));
  return (
    <div role="radiogroup" aria-labelledby="carriers">
      <Choice state="chosen" onChoose={() => {}}>
        <CarrierLine
          company={planExpressCompany}
          fee={deliveredFree(shown) ? 0 : deliveryCost.toFixed(2)}
          dates={dates}
        />
      </Choice>
    </div>
  );
}

function Carriers() {
  // Comes before the look at `offer`: at a point `home` is undefined, `askOffer` returns without a
  // request, and the offer would stay "asking", with placeholders that never go away.
  if (order.value && atPoint.value) return <PointCarrier shown={order.value} />;
  // No carriers are asked for here either, so this too must precede the "asking" case.
  if (pointMissing.value) return <p class="wrong">{own.no_carriers}</p>;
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
  // Trying again sets the offer to "asking", so the placeholders come back meanwhile.
  if (offered.state !== "known") return <Retry onAgain={refreshOffer}>{own.no_carrier_answer}</Retry>;
  // Also reached for an address without a city, for which `settle` shows an empty offer without
  // asking.
  if (offered.carriers.length === 0) return <p class="wrong">{own.no_carriers}</p>;
  // `carrier` is found in this same array, so options are compared by identity; with copies none
  // would show as chosen.
  return (
    <div role="radiogroup" aria-labelledby="carriers">
      {offered.carriers.map((option) => (
        <Choice
          key={option.expressCompany}
          state={option === carrier.value ? "chosen" : "free"}
          onChoose={() => chooseCarrier(option)}
        >
          <CarrierLine
            company={option.expressCompany}
            fee={option.price}
            dates={`${carrierDates(option, Date.now())}.`}
          />
        </Choice>
      ))}
    </div>
  );
}

/** The choice of a carrier. Hidden while the order has no address, for the carriers depend on it. */
export function CarrierSection() {
  // `home` is undefined at a pick-up point too, hence the second test.
  if (!home.value && !pointChosen.value) return null;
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

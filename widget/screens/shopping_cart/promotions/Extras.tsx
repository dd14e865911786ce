import type { CartLine } from "../../../records/cart";
import { t as own } from "../../../script/texts/fixed/cart";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { cart, promotions } from "../cartState";
import { CartGifts } from "./CartGifts";
import { activitiesOf, giftOffers } from "./promotions";
import "./promotions.css";

function Place({ line }: { line: CartLine }) {
  if (line.distribution === "EXPRESS") return <h3>{t.express_distribution}</h3>;
  return (
    <h3>
      {line.storeName}
      {line.noStockPickup === "Y" && ` | ${t.diaohuo}`}
    </h3>
  );
}

/**
 * What the ticked goods bring along, by the places where they are handed over. It comes and goes with every tick and
 * quantity, so it stands below all lines: above them it would move the next button away from under the finger.
 */
export function Extras() {
  const { groups } = cart.value;
  const offered = groups.flatMap(({ id, first }) => {
    const names = activitiesOf(promotions.value, first).map(({ activityName }) => activityName);
    const gifts = first.distribution === "EXPRESS" && giftOffers(promotions.value).length > 0;
    return names.length > 0 || gifts ? [{ id, first, names, gifts }] : [];
  });
  if (offered.length === 0) return null;
  return (
    <section class="card extras">
      <h2 class="heading">{own.extras}</h2>
      {offered.map(({ id, first, names, gifts }) => (
        <div key={id}>
          {groups.length > 1 && <Place line={first} />}
          <ul>
            {names.map((name) => (
              <li key={name}>{name}</li>
            ))}
          </ul>
          {gifts && <CartGifts />}
        </div>
      ))}
    </section>
  );
}

/*
 * Draws one group of the cart as a card: a heading with a tick for the whole group, then its
 * blocks in the order in which groupLines put them. A block that has a bundle goes to BundleBlock,
 * one without is spread into plain line cards. A tap on the heading's tick goes through
 * changeTicks to setTicks with this group alone.
 */
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { changeTicks } from "../cartRequests";
import type { CartItem } from "../cartState";
import { Tick } from "../ticks/Tick";
import { setTicks } from "../ticks/ticks";
import { BundleBlock } from "./BundleBlock";
import type { CartGroup } from "./groupLines";
import { LineCard } from "./LineCard";
import "./lines.css";

function Heading({ group }: { group: CartGroup<CartItem> }) {
  const { first, ticked } = group;
  const pickup = first.distribution === "PICKUP";
  // Empty for a courier and for a line whose store id is missing. The colon after the name, the
  // store's own paragraph and its notice all hang on this text, so they vanish together.
  const store = pickup && first.status !== "CHECK_STOREID_IS_NULL" ? first.storeName : "";
  const name = pickup ? t.store_pickup : t.express_distribution;
  return (
    <header class="group-heading">
      <Tick
        ticked={ticked}
        label={`${name} ${store}`.trim()}
        onTap={(on) => changeTicks(() => setTicks([group], on))}
      />
      <div>
        <h2 class="heading">{store ? `${name}:` : name}</h2>
        {store && (
          <p class="store">
            {store}
            {first.noStockPickup === "Y" && ` | ${t.diaohuo}`}
          </p>
        )}
        {store && first.notice && <p class="quiet">{first.notice}</p>}
        {pickup && first.pickupsign === "N" && <p class="caution">{t.product_not_support_pickup_top}</p>}
      </div>
    </header>
  );
}

/** What reaches the customer together: its heading and its lines. */
export function CartGroupCard({ group }: { group: CartGroup<CartItem> }) {
  return (
    <section class="card">
      <Heading group={group} />
      <ul>
        {group.blocks.map(({ id, bundle, items }) =>
          bundle ? (
            <BundleBlock key={id} {...{ id, bundle, items }} />
          ) : (
            items.map((item) => <LineCard key={item.id} item={item} />)
          ),
        )}
      </ul>
    </section>
  );
}

/*
 * Draws one group of cart lines with a heading that ticks them together. The group comes in ready
 * sorted, with plain lines apart from bundles. Facts that hold for the whole group, such as its
 * store, notice and activities, are read from its `first` line, so they are right only if the
 * lines of a group agree on them.
 */
import { useMemo } from "preact/hooks";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { Ticker } from "../../ui/Ticker";
import { BundleBlock } from "./BundleBlock";
import { CartGifts } from "./CartGifts";
import { type CartItem, groupTicked, promotions, tap } from "./cartState";
import type { CartGroup } from "./groupLines";
import { LineCard } from "./LineCard";
import { activitiesOf } from "./promotions";
import { Tick } from "./Tick";

function Heading({ group: { id, way, first } }: { group: CartGroup<CartItem> }) {
  // Kept between drawings and made anew only for another group id.
  const ticked = useMemo(() => groupTicked(id), [id]);
  const pickup = way === "PICKUP";
  // An empty name stands for "no store to show": it drops the colon, the store's line and its
  // notice together. The caution about pickup depends on `way` alone and can still appear.
  const store = pickup && first.status !== "CHECK_STOREID_IS_NULL" ? first.storeName : "";
  const name = pickup ? t.store_pickup : t.express_distribution;
  return (
    <header class="group-heading">
      <Tick ticked={ticked} label={`${name} ${store}`.trim()} onTap={() => tap({ group: id })} />
      <div>
        <h2>{store ? `${name}:` : name}</h2>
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

/**
 * The names are the ticker's key, so another set of activities starts a new ticker instead of
 * changing the items of a running one.
 */
function Activities({ group }: { group: CartGroup<CartItem> }) {
  const names = activitiesOf(promotions.value, group.first).map(({ activityName }) => activityName);
  return names.length > 0 ? (
    <div class="activities">
      <Ticker key={names.join()} items={names} every={2500} />
    </div>
  ) : null;
}

/** What reaches the customer together: its heading, what is given on top, and its lines. */
export function CartGroupCard({ group }: { group: CartGroup<CartItem> }) {
  // Gifts belong to courier lines, so a pickup group doesn't show them. Plain lines come before
  // the bundles, whatever their order in the cart.
  return (
    <section class="card">
      <Heading group={group} />
      <Activities group={group} />
      {group.way === "EXPRESS" && <CartGifts />}
      <ul>
        {group.plain.map((item) => (
          <LineCard key={item.id} item={item} />
        ))}
        {group.bundles.map((bundle) => (
          <BundleBlock key={bundle.id} bundle={bundle} />
        ))}
      </ul>
    </section>
  );
}

import { useComputed, useSignal } from "@preact/signals";
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { GiftCard } from "../../shop/gifts/GiftCard";
import { GiftPicker, type GiftTexts } from "../../shop/gifts/GiftPicker";
import { chosenGift, upsertGift } from "../../shop/gifts/gifts";
import { Ticker } from "../../ui/Ticker";
import { type CartItem, gifts, groupTicked, lacking, price, promotions, tap } from "./cartState";
import type { CartBundleBlock, CartGroup } from "./groupLines";
import { LineCard } from "./LineCard";
import { activitiesOf, giftOffers } from "./promotions";
import { Tick } from "./Tick";

function Heading({ group: { id, way, first } }: { group: CartGroup<CartItem> }) {
  const ticked = useComputed(() => groupTicked(id).value);
  const pickup = way === "PICKUP";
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

function Activities({ group }: { group: CartGroup<CartItem> }) {
  const names = activitiesOf(promotions.value, group.first).map(({ activityName }) => activityName);
  return names.length > 0 ? (
    <div class="activities">
      <Ticker key={names.join()} items={names} every={2500} />
    </div>
  ) : null;
}

const giftTexts: GiftTexts = { ...t, cancel: t.gift_cancel, confirm: t.gift_confirm };

function Gifts() {
  const open = useSignal("");
  const offers = giftOffers(promotions.value);
  const shown = offers.find(({ activityId, productCode }) => open.value === activityId + productCode);
  const free = { t: giftTexts, price: formatMoney(0) };
  return (
    <div class="gifts" inert={price.value.state === "working"}>
      {offers.map((offer) => (
        <GiftCard
          key={offer.activityId + offer.productCode}
          {...free}
          offer={offer}
          choice={chosenGift(offer, gifts.value)}
          onOpen={() => {
            open.value = offer.activityId + offer.productCode;
          }}
        />
      ))}
      {shown && (
        <GiftPicker
          {...free}
          offer={shown}
          choice={chosenGift(shown, gifts.value)}
          onClose={() => {
            open.value = "";
          }}
          onConfirm={(choice) => {
            gifts.value = upsertGift(gifts.value, choice);
            open.value = "";
          }}
        />
      )}
    </div>
  );
}

function Bundle({ bundle }: { bundle: CartBundleBlock<CartItem> }) {
  const pieces = lacking.value.get(bundle.id);
  const lead =
    pieces === undefined ? t.bind_noteH : pieces > 0 ? `${t.bind_haicha} ${pieces} ${t.bind_jianmz}` : t.bind_manzu;
  return (
    <li class="bundle">
      <p class="offer">
        {lead}
        {bundle.name}
        {t.bind_noteE}
        {pieces !== 0 && app.has("list_of_goods_win") && (
          <>
            {`${t.bind_douhao} `}
            <button
              type="button"
              class="link"
              onClick={() =>
                app.open("list_of_goods_win", { bind: "Y", productCodeList: bundle.products }, { as: "list_of_goods" })
              }
            >
              {t.bind_coudan}
            </button>
          </>
        )}
      </p>
      <ul>
        {bundle.items.map((item) => (
          <LineCard key={item.id} item={item} />
        ))}
      </ul>
    </li>
  );
}

/** What reaches the customer together: its heading, what is given on top, and its lines. */
export function CartGroupCard({ group }: { group: CartGroup<CartItem> }) {
  return (
    <section class="card">
      <Heading group={group} />
      <Activities group={group} />
      {group.way === "EXPRESS" && <Gifts />}
      <ul>
        {group.plain.map((item) => (
          <LineCard key={item.id} item={item} />
        ))}
        {group.bundles.map((bundle) => (
          <Bundle key={bundle.id} bundle={bundle} />
        ))}
      </ul>
    </section>
  );
}

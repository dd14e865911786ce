/** An order that is collected: in which store, until when, and the way to its voucher. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/my_order_details_pickup";
import { AddressText } from "../../shop/orders/details/AddressText";
import { Copyable, CopyButton } from "../../shop/orders/details/Copy";
import { creationDate, loadOrder, plannedDates, recipientPhone, statusText } from "../../shop/orders/details/facts";
import { OrderDetails } from "../../shop/orders/details/OrderDetails";
import { hoursOnLines, type Order } from "../../shop/orders/order";
import { pickupLabels, shortLabels } from "../../shop/orders/orderStatus";
import { storeAreaNames } from "../../shop/regions/regionFiles";
import { openVoucher } from "../../shop/vouchers/openVoucher";
import { Fact, Facts } from "../../ui/Facts";
import { reading } from "../../ui/loading/reading";

/**
 * Read once and used twice: to load the order and, as text, for the row with its number.
 */
const { orderNum } = app.params("my_order_details_pickup_win");

/**
 * Looked up by the order's distribution. For any other value there is no entry: the state row then
 * shows the raw status, and the mode has no name.
 */
const ways = new Map([
  ["EXPRESS", { name: t.express_distribution, labels: shortLabels(t) }],
  ["PICKUP", { name: t.pickup_use, labels: pickupLabels(t) }],
]);

/**
 * A ready `detailAddress` is taken alone. Otherwise the names for state and city are looked up and
 * joined with the address by spaces, leaving out empty parts. If the names cannot be had the
 * result is "", not a bare street.
 */
async function storeAddress({ detailAddress, state, city, address }: Order["address"]): Promise<string> {
  if (detailAddress) return detailAddress;
  const names = await storeAreaNames([state, city]);
  return names ? [...names, address].filter(Boolean).join(" ") : "";
}

/**
 * Draws the facts and, where the order allows it, the button to its voucher. The validity row
 * needs a payment date, so an unpaid order has none. The button depends on `showPickup` alone; the
 * status "WAIT_PICK" only gives it the look of the main action, and in other states it is drawn as
 * a secondary one.
 */
function PickupFacts({ order }: { order: Order }) {
  const { address } = order;
  const way = ways.get(order.distribution);
  // False for an order closed because the time for collecting ran out, and otherwise the text for
  // success. `statusText` receives it together with the labels of the order's way.
  const paidBack = order.closeReason !== "PICKUP_TIME_OUT" && t.success;
  return (
    <section class="card">
      <h2 class="heading">{t.order_information}</h2>
      <Facts>
        <Fact label={t.order_state}>
          <span class="status">
            <Copyable text={way ? statusText(order, way.labels, paidBack) : order.status} />
          </span>
        </Fact>
        <Fact label={t.distribution_mode}>{way?.name}</Fact>
        {Boolean(order.paymentDate) && <Fact label={t.validity}>{plannedDates(order, " - ")}</Fact>}
        <Fact label={t.order_num}>
          <span class="with-button">
            <Copyable text={String(orderNum)} />
            <CopyButton text={String(orderNum)} />
          </span>
        </Fact>
        <Fact label={t.order_create_time}>{creationDate(order)}</Fact>
        <Fact label={t.consignee}>
          <Copyable text={address.name} />
        </Fact>
        <Fact label={t.contact}>
          <Copyable text={recipientPhone(order)} />
        </Fact>
        <Fact label={t.delivery_shop}>
          <Copyable text={address.storeName} />
        </Fact>
        <Fact label={t.delivery_address}>
          <AddressText address={address} write={storeAddress} />
        </Fact>
        <Fact label={t.working_time}>
          <Copyable text={address.businessTime} shown={hoursOnLines(address.businessTime)} />
        </Fact>
        <Fact label={t.contact_number}>{address.storePhone}</Fact>
      </Facts>
      {order.showPickup && (
        <button
          type="button"
          class={order.status === "WAIT_PICK" ? "button to-voucher" : "button second to-voucher"}
          onClick={() => openVoucher(order)}
        >
          {t.delivery_document}
        </button>
      )}
    </section>
  );
}

/** This group has other keys for two of the words that the lines need. */
const texts = { ...t, detail: t.btn_detail, prepayment_payable: t.pending_payment };

// `loadOrder` is wrapped in a function, so `reading` decides when it runs. The reading is made
// here, outside any component, and so only once; made while drawing, it would be a new one at each
// draw. `PickupFacts` is drawn through the child function, which receives the loaded order and
// needs no check for a missing one. The texts passed here are the extended ones, as the two added
// keys are absent from `t` under those names.
render(
  <OrderDetails kind="pickup" from={reading(() => loadOrder(orderNum))} t={texts}>
    {(order) => <PickupFacts order={order} />}
  </OrderDetails>,
  document.body,
);

/** A placed order as the order screens read it. */

import type { OrderInvoice, TempOrderAddress } from "../../../widget/records/checkout";
import type { OrderLine as LineRecord, OrderRecord, ParcelRecord } from "../../../widget/records/orders";
import { carrierNames } from "../../catalogue/content";
import { signOf } from "../aftersales/claim";
import { homeRecord, priceRecord, storeRecord } from "../checkout/record";
import { fullName } from "../customers/addresses";
import { productSummary, skuRow } from "../goods/records";
import { wayRecord } from "../way";
import { flag, type Order, productOf, roubles, skuOf, type World } from "../world";
import { awaitsReview, canSendBack, lineStatus } from "./lines";

/**
 * One object shared by all order records, so it must not be changed in place.
 */
const noInvoice: OrderInvoice = {
  type: "N",
  title: "",
  content: "",
  taxpayerId: "",
  needInvoice: false,
  isCreate: false,
};

/**
 * The `sign` and the return flag are worked out anew at each reading, so they follow the clock and
 * the claims without being stored on the line.
 */
const lineRecords = (world: World, order: Order, now: number): LineRecord[] =>
  order.lines.flatMap((line) => {
    // A line whose SKU or product cannot be found is dropped from the record instead of failing
    // the whole order.
    const sku = skuOf(world, line.sku);
    const product = sku && productOf(world, sku.product);
    if (!product) return [];
    return [
      {
        detailId: line.id,
        orderId: order.id,
        sign: signOf(world, line),
        isGift: flag(line.gift),
        status: lineStatus(order, line),
        productCode: product.code,
        productId: sku.id,
        name: product.name,
        quantity: line.quantity,
        isCommented: flag(line.reviewedAt !== undefined),
        isClosedAfterSale: flag(!canSendBack(order, line, now)),
        fees: { unitPrice: roubles(line.price), totalFee: roubles(line.paid) },
        summaryInfo: productSummary(world, product, now),
        productDetailInfo: skuRow(sku, product),
      },
    ];
  });

/**
 * Pieces are keyed by line id, so `orderEntry` matches the `detailId` of a line record. An order
 * without parcels gives an empty list.
 */
export const parcelRecords = ({ parcels = [] }: Order): ParcelRecord[] =>
  parcels.map(({ carrier, number, pieces, trace }) => ({
    logisticsCompanies: carrierNames[carrier],
    logisticsNumber: number,
    linKInfos: trace.map(({ code, text, seenAt }) => ({
      context: text ?? null,
      traceStatus: code,
      create_date: seenAt,
    })),
    orderEntry: Object.entries(pieces).map(([orderEntry, shippingQuantity]) => ({ orderEntry, shippingQuantity })),
  }));

/**
 * A pickup order shows its store, with the voucher's phone laid over the store record once a
 * voucher exists.
 */
export function addressRecord(world: World, order: Order): TempOrderAddress {
  const { address, point, person, voucher } = order;
  if (order.way.distribution === "PICKUP") {
    return { ...storeRecord(world, order), ...(voucher && { userPhone: voucher.phone }) };
  }
  // Stands in when the order has no address of its own; without a person either, the result is an
  // empty record.
  const recipient = person && { ...person, name: fullName(person), userPhone: person.phone };
  // The person replaces the address's own fields only for delivery to a point, where somebody
  // collects the parcel.
  const home = address
    ? { ...homeRecord({ ...address, ...(point && person) }), zipcode: address.zip }
    : { ...recipient };
  // The point's fields come last so that they win over the home ones, and `address` is blanked to
  // keep a home address from showing beside the point's.
  return point ? { ...home, siteName: point.name, detailAddress: point.address, address: "" } : home;
}

/**
 * Gives undefined for an order outside any pre-sale. The dates bound the payment of the balance,
 * not of the deposit.
 */
function presaleRecord(world: World, order: Order): object | undefined {
  const presale = world.presales.find(({ id }) => id === order.presale?.id);
  return presale && { finalDateBegin: presale.balanceFromAt, finalDateEnd: presale.balanceToAt };
}

/**
 * Nothing here changes the order. What depends on time is computed from `now`, so the caller must
 * bring the order's status up to date first.
 */
export function orderRecord(world: World, order: Order, now: number): OrderRecord {
  const { distribution, noStockPickup } = wayRecord(order.way);
  const { point, voucher, carrier } = order;
  const pickup = distribution === "PICKUP";
  // Only UNPAID runs the payment timer; a pre-sale in WAIT_REST_PAY shows none. An order due 60
  // minutes after placing and read after 15 has 2,700,000 ms left.
  const unpaid = order.status === "UNPAID";
  // The voucher's dates go before the carrier's plan, and 0 stands for no date. `isCommented` is
  // also set when only gifts and closed lines lack a review, since those never await one.
  return {
    orderId: order.id,
    parentId: order.batch,
    creationTime: order.placedAt,
    status: order.status,
    distribution,
    payMethod: order.payMethod,
    price: priceRecord(order.price),
    details: lineRecords(world, order, now),
    address: addressRecord(world, order),
    pickupId: voucher?.id ?? "",
    showPickup: voucher?.ready ?? false,
    supportComment: flag(!order.noReviews),
    isCommented: flag(!order.lines.some(awaitsReview)),
    payTimer: flag(unpaid),
    payDeadline: order.payByAt ?? 0,
    payIntervalMills: unpaid ? (order.payByAt ?? now) - now : 0,
    presaleActivityInfo: presaleRecord(world, order),
    node: [{ step: "STEP_1", date: order.placedAt }],
    closeReason: order.uncollected ? "PICKUP_TIME_OUT" : "",
    shipType: pickup ? "" : point ? "SHIP_TO_POINT" : "SHIP_TO_HOME",
    pointInfo: point ? { phone: point.phone, workTime: point.hours } : null,
    timedDelivery: {
      expressCompany: carrier?.company ?? "",
      planMinDeliveryDate: voucher?.fromAt ?? carrier?.planFromAt ?? 0,
      planMaxDeliveryDate: voucher?.toAt ?? carrier?.planToAt ?? 0,
    },
    invoice: noInvoice,
    ...(order.paidAt && { paymentDate: order.paidAt }),
    noStockPickup,
    consignmentLinkInfo: parcelRecords(order),
  };
}

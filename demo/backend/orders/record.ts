/** A placed order as the order screens read it. */
import type { OrderInvoice } from "../../../widget/records/checkout";
import type { OrderLine as LineRecord, OrderRecord } from "../../../widget/records/orders";
import { homeRecord, priceRecord, storeRecord } from "../checkout/record";
import { productSummary, skuRow } from "../goods/records";
import { wayRecord } from "../way";
import { flag, type Order, productOf, roubles, skuOf, type World } from "../world";

const month = 30 * 24 * 60 * 60_000;

const noInvoice: OrderInvoice = {
  type: "N",
  title: "",
  content: "",
  taxpayerId: "",
  needInvoice: false,
  isCreate: false,
};

/** Bought goods can be sent back from shipment until a month after receipt. */
const canSendBack = ({ status, receivedAt = 0 }: Order, now: number): boolean =>
  status === "SHIPPED" || (status === "FINISHED" && now < receivedAt + month);

const lineRecords = (world: World, order: Order, now: number): LineRecord[] =>
  order.lines.flatMap((line) => {
    const sku = skuOf(world, line.sku);
    const product = sku && productOf(world, sku.product);
    if (!product) return [];
    return [
      {
        detailId: line.id,
        orderId: order.id,
        sign: "DEFAULT",
        isGift: flag(line.gift),
        status: order.status,
        productCode: product.code,
        productId: sku.id,
        name: product.name,
        quantity: line.quantity,
        isCommented: "N",
        isClosedAfterSale: flag(line.gift || !canSendBack(order, now)),
        fees: { unitPrice: roubles(line.price), totalFee: roubles(line.paid) },
        summaryInfo: productSummary(world, product, now),
        productDetailInfo: skuRow(sku, product),
      },
    ];
  });

export function orderRecord(world: World, order: Order, now: number): OrderRecord {
  const { distribution, noStockPickup } = wayRecord(order.way);
  const pickup = distribution === "PICKUP";
  const unpaid = order.status === "UNPAID";
  return {
    orderId: order.id,
    parentId: order.batch,
    creationTime: order.placedAt,
    status: order.status,
    distribution,
    payMethod: order.payMethod,
    price: priceRecord(order.price),
    details: lineRecords(world, order, now),
    address: pickup ? storeRecord(world, order) : order.address ? homeRecord(order.address) : {},
    pickupId: "",
    showPickup: false,
    supportComment: "Y",
    isCommented: "N",
    payTimer: flag(unpaid),
    payDeadline: order.payByAt ?? 0,
    payIntervalMills: unpaid ? (order.payByAt ?? now) - now : 0,
    node: [{ step: "STEP_1", date: order.placedAt }],
    closeReason: "",
    shipType: pickup ? "" : "SHIP_TO_HOME",
    pointInfo: null,
    timedDelivery: {
      expressCompany: order.carrier?.company ?? "",
      planMinDeliveryDate: order.carrier?.planFromAt ?? 0,
      planMaxDeliveryDate: order.carrier?.planToAt ?? 0,
    },
    invoice: noInvoice,
    ...(order.paidAt && { paymentDate: order.paidAt }),
    noStockPickup,
  };
}

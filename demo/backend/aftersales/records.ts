/** Lines and claims as the after-sales screens read them. */
import type {
  ClaimedGoods,
  RefundDetail,
  RefundInfo,
  RefundListItem,
  WholeRefundDetail,
  WholeRefundLine,
} from "../../../widget/records/aftersales";
import type { AfterSalesSummary } from "../../../widget/records/orders";
import { unknownPayee } from "../../../widget/shop/aftersales/unknownPayee";
import { skuRow } from "../goods/records";
import { flag, type Order, type OrderLine, productOfSku, roubles, skuOf, storeOf, type World } from "../world";
import { balanceOf, remainingLines } from "./balance";
import {
  type Claim,
  claimsOn,
  deliveredPieces,
  exchangesOn,
  lastPrice,
  mostCompensation,
  type OrderedLine,
  replacementOf,
  unitPrice,
} from "./claim";
import { reasonOf } from "./reasons";
import { returnStore, returnWarehouse, warehouseRegion } from "./returnPlaces";

/**
 * Throws instead of leaving blanks, so a sku missing from the catalogue stops every record that
 * shows the line. Goods on an order must stay in the catalogue.
 */
export function goodsRecord(world: World, line: OrderLine): ClaimedGoods {
  const sku = skuOf(world, line.sku);
  const product = productOfSku(world, line.sku);
  if (!sku || !product) throw new Error(`Line ${line.id} holds goods that the shop never had`);
  const { productCode, colorCode, styleText, sizeText } = skuRow(sku, product);
  return { productCode, colorCode, name: product.name, styleText, sizeText };
}

/**
 * Both prices are worked out in kopecks and only then turned into roubles: 1000.00 for 3 pieces
 * gives a unit price of 333.33 and a last price of 333.34.
 */
const priceRecord = (line: OrderLine) => ({
  quantity: line.quantity,
  unitPrice: roubles(unitPrice(line)),
  lastPrice: roubles(lastPrice(line)),
});

/** What is paid at the door has no time of payment on record. */
const paidAt = (order: Order): number => order.paidAt ?? order.placedAt;

/** The order's own store takes its goods back, and so does one that a return of the line was sent to. */
function storesFor(world: World, { order, line }: OrderedLine) {
  // Codes may repeat or be undefined. Since the stores are filtered by them and not looked up one
  // by one, each store comes once, in the shop's own order.
  const codes = [order.way.store, ...claimsOn(world, line).map(({ back }) => back?.store)];
  return world.stores.filter(({ code }) => codes.includes(code)).map(returnStore);
}

/**
 * What a new application can still ask for. No claim is passed to balanceOf, so those already on
 * the line take their share; refundDetail leaves its own claim out instead.
 */
export function refundInfo(world: World, ordered: OrderedLine): RefundInfo {
  const { order, line } = ordered;
  const balance = balanceOf(world, ordered);
  // isFreightFlag is turned round: "Y" says that the fee is already taken. After a return of
  // 633.33 with the fee in it, the flag is "Y" and `freight` is 0.
  return {
    notEndNum: balance.open,
    deliveryNum: deliveredPieces(ordered),
    count: balance.pieces,
    shippMoney: roubles(balance.returned),
    refundMoney: roubles(balance.refunded),
    replaceAmount: roubles(balance.exchanged),
    isFreightFlag: flag(!balance.freightLeft),
    // The refund before shipment adds it without a look at the flag.
    freight: balance.freightLeft ? roubles(order.price.freight) : 0,
    payMethod: order.payMethod,
    paytime: { paymentTime: paidAt(order), depositPayDate: order.presale ? order.placedAt : 0 },
    remaining: remainingLines(world, order).length,
    maxCompensateRation: roubles(mostCompensation(line)),
    orderDate: order.placedAt,
    distribution: order.way.distribution,
    warehouseList: [returnWarehouse],
    store: storesFor(world, ordered),
    orderInfo: {
      ...goodsRecord(world, line),
      ...priceRecord(line),
      orderId: order.id,
      detailId: line.id,
      productId: line.sku,
      totalFee: roubles(line.paid),
      depositAmount: roubles(order.price.deposit),
    },
  };
}

/**
 * Shared by the list and the detail, so both show the same sum: goods and fee added in kopecks,
 * then turned into roubles. A claim without a deadline has timeOut 0.
 */
const claimFacts = (world: World, claim: Claim, { order, line }: OrderedLine) => ({
  ...goodsRecord(world, line),
  refundId: claim.id,
  refundStatus: claim.status,
  approvedFlag: flag(claim.reviewed === true),
  orderId: order.id,
  refundAmount: roubles(claim.amount + claim.freight),
  creationTime: claim.filedAt,
  distribution: order.way.distribution,
  timeOut: claim.dueAt ?? 0,
});

export const listItem = (world: World, claim: Claim, ordered: OrderedLine): RefundListItem => ({
  ...claimFacts(world, claim, ordered),
  refundType: claim.type,
  originalOrderId: "",
  productId: ordered.line.sku,
});

/**
 * There are three cases: blanks when no goods go back, the store that was chosen, or the warehouse
 * when storeOf finds none.
 */
function returnAddress(world: World, { back }: Claim): RefundDetail["address"] {
  if (!back) return { displayName: "", provinces: "", address: "", businessHours: "", contactNumber: "" };
  const store = storeOf(world, back.store);
  // The province is looked up by the store's region, or by the warehouse's when there is no store,
  // so it matches the address chosen below.
  const province = world.provinces.find(({ id }) => id === (store?.region[0] ?? warehouseRegion.state));
  // The warehouse's code is taken out here so that it doesn't end up among the address fields.
  const { code, ...warehouse } = returnWarehouse;
  return { ...(store ? returnStore(store) : { ...warehouse, businessHours: "" }), provinces: province?.name ?? "" };
}

export function refundDetail(world: World, claim: Claim, ordered: OrderedLine): RefundDetail {
  const { order, line } = ordered;
  // Passing the claim keeps it from counting against itself. With one of three pieces claimed, the
  // record still shows 3 pieces and the full 1000.00, the limits for changing this very claim.
  const most = balanceOf(world, ordered, claim);
  const reason = reasonOf(claim);
  const address = returnAddress(world, claim);
  // Later fields win over the spread ones, so keep the spreads first. Without a payee the
  // placeholder's fields are used with an empty refundMethod. `freight` is the order's full fee
  // even when it is taken; the flag tells which.
  return {
    ...claimFacts(world, claim, ordered),
    ...priceRecord(line),
    ...(claim.payee ?? { ...unknownPayee, refundMethod: "" }),
    detailId: line.id,
    deliveryNum: deliveredPieces(ordered),
    payedTime: paidAt(order),
    payMethod: order.payMethod,
    reason: reason?.meaning ?? "",
    refuseRefundReason: claim.objection ?? "",
    refundDesc: claim.text,
    paths: claim.photos,
    returnQuantity: claim.quantity,
    returnNum: most.piecesLeft,
    returnMoney: roubles(most.moneyLeft),
    compensation: claim.compensation ? roubles(claim.compensation) : "",
    maxCompensateRation: roubles(mostCompensation(line)),
    freight: roubles(order.price.freight),
    isFreightFlag: flag(!most.freightLeft),
    isReasonFreight: reason?.freightFlag ?? "N",
    returnWay: claim.back?.way ?? "",
    logisticsCompanies: claim.tracking?.carrier ?? "",
    logisticsNumber: claim.tracking?.number ?? "",
    refundReceiver: address.displayName,
    address,
  };
}

/**
 * Takes lines rather than a claim, so it can also describe lines that nobody has claimed yet.
 */
export const wholeLines = (world: World, lines: OrderLine[]): WholeRefundLine[] =>
  lines.map((line) => ({ ...goodsRecord(world, line), lastPrice: roubles(lastPrice(line)), quantity: line.quantity }));

/**
 * Only the lines named by the claim are listed: one that was cancelled separately before isn't
 * among them. The sequence is the order's, not the claim's.
 */
export const wholeDetail = (world: World, claim: Claim, { lines }: Order): WholeRefundDetail => ({
  creationTime: claim.filedAt,
  reason: reasonOf(claim)?.meaning ?? "",
  refundDesc: claim.text,
  returnMoney: roubles(claim.amount + claim.freight),
  refundStatus: claim.status,
  orderInfo: wholeLines(
    world,
    lines.filter(({ id }) => claim.lines.includes(id)),
  ),
});

/**
 * Cancellations before shipment are left out here; signOf shows them on the line, and seeRefund
 * finds them.
 */
export function summary(world: World, line: OrderLine): AfterSalesSummary {
  // Nothing is filtered by status, so withdrawn and refused claims are listed as well.
  const entries = (type: Claim["type"]) =>
    claimsOn(world, line)
      .filter((claim) => claim.type === type)
      .map((claim) => ({ id: claim.id, status: claim.status, isReasonFreight: reasonOf(claim)?.freightFlag ?? "N" }));
  // An exchange that is INBOUND with its new order delivered is shown as FINISHED. If that order
  // is gone, INBOUND itself is shown.
  return {
    // Once the goods are back, the new order tells how the exchange stands.
    replaces: exchangesOn(world, line).map((exchange) => ({
      id: exchange.id,
      status: (exchange.status === "INBOUND" && replacementOf(world, exchange)?.status) || exchange.status,
      isReasonFreight: "N",
    })),
    returns: entries("REFUND_RETURN"),
    refunds: entries("REFUND_SHIPPED"),
  };
}

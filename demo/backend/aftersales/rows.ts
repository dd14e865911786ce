/** Анна's claims and exchanges: each shows the after-sales screens in a state of its own. */
import type { CashRefundDetails, RefundStatus, RefundType } from "../../../widget/records/aftersales";
import { unknownPayee } from "../../../widget/shop/aftersales/unknownPayee";
import { day, hour } from "../../durations";
import { picture } from "../goods/card";
import { annasLine, annasOrder } from "../orders/numbers";
import { ship } from "../orders/steps";
import { storeCode } from "../places/stores";
import { bases } from "../route";
import { newId, type Order, skuOf, type World } from "../world";
import { newClaim } from "./applications";
import { type Claim, type Exchange, lineOf, type OrderedLine, unitPrice } from "./claim";
import { annasClaim, annasExchange } from "./numbers";

/**
 * A row states what is special about a claim and pastClaim fills in the rest. The three fields
 * below that aren't part of a claim are taken out there before the row is spread into the claim.
 */
interface PastClaim extends Partial<Claim> {
  type: RefundType;
  status: RefundStatus;
  reason: string;
  /** Which of its order's lines, unless the one at its own place in the list. */
  line?: number;
  /** Until the customer's next step is due. */
  hoursLeft?: number;
  /**
   * A row can only ask for photos; their paths depend on the line's SKU, which is known once the
   * order has been looked up.
   */
  withPhotos?: true;
}

/**
 * One object is shared by the rows that return to the warehouse; bornWorld's pass through JSON
 * gives each claim a copy of its own.
 */
const warehouse = { way: "EXPR_WAREHOUSE", store: "" } as const;
const tracking = { carrier: "Отправка курьером DPD", number: "RU045813207" };

/**
 * The facts are spread last, so a row can replace any of the defaults: the store returns swap
 * `back`, the first row of order 16 swaps the reason.
 */
const aReturn = (status: RefundStatus, facts?: Partial<PastClaim>): PastClaim => ({
  type: "REFUND_RETURN",
  status,
  reason: "WRONG_SIZE",
  quantity: 1,
  back: warehouse,
  ...facts,
});

/**
 * No goods come back here, so quantity and `back` aren't set and are left to newClaim.
 */
const aRefund = (status: RefundStatus, facts?: Partial<PastClaim>): PastClaim => ({
  type: "REFUND_SHIPPED",
  status,
  reason: "INCOMPLETE",
  ...facts,
});

/**
 * Starts from unknownPayee so that whatever isn't filled in here or in the two payees below keeps
 * the value it has there.
 */
const holder = {
  ...unknownPayee,
  lastName: "Королёва",
  firstName: "Анна",
  middleName: "Игоревна",
  contactPhone: "9123456789",
  email: "anna@mail.example",
};

const toHerAccount: CashRefundDetails = {
  ...holder,
  refundMethod: "BANK_TRANSFER",
  bank: "Городской банк",
  bankAccount: "40817810000000000001",
  identificationCode: "044500001",
  correspondingAccount: "30101810000000000001",
};

/**
 * Months count from 0 in the Date constructor, so the passport date is 5 March 2019, 8:00 local
 * time.
 */
const byPost: CashRefundDetails = {
  ...holder,
  refundMethod: "POSTAL_TRANSFER",
  seriesNo: "0000",
  passportNumber: "123456",
  passportPlace: "Отделение по району Тверской",
  passportDate: new Date(2019, 2, 5, 8).getTime(),
  residentialAddress: "Город Москва, г Москва, ул Тверская, д 7",
};

/** By the number of their order. */
const claims: Record<number, PastClaim[]> = {
  6: [{ type: "REFUND_UNSHIPPED", status: "REFUND_UNAPPROVED", reason: "CHANGED_MIND", text: "Заказала по ошибке." }],
  16: [
    aReturn("RETURN_UNAPPROVED", { reason: "NOT_AS_DESCRIBED", text: "Цвет темнее, чем на фото.", withPhotos: true }),
    aReturn("WAIT_SEND_WH", { hoursLeft: 10 * 24 }),
    aReturn("WAIT_SEND_STORE", { back: { way: "EXPR_STORE", store: storeCode(1) }, hoursLeft: 9 * 24 }),
    aReturn("WAIT_RETURN_STORE", { back: { way: "SELF_STORE", store: storeCode(1) }, hoursLeft: 36 }),
    aReturn("WAIT_CONFIRM", { tracking }),
    aReturn("BUYER_UNCONFIRMED", {
      tracking,
      amount: 60_000,
      objection: "На вещи нет бирки. Мы готовы вернуть часть суммы: 600.00 руб.",
      hoursLeft: 60,
    }),
    aReturn("CLOSED"),
    aReturn("TIME_CLOSED"),
    aReturn("SUCCESS", { tracking, reviewed: true, text: "Велико в плечах." }),
    aRefund("REFUND_UNAPPROVED"),
    aRefund("REFUND_UNAPPROVED", { reviewed: true, compensation: 5000 }),
    aRefund("REFUSED", { reason: "NOT_ARRIVED", objection: "Посылка вручена получателю под подпись." }),
    aRefund("BUYER_UNCONFIRMED", {
      reason: "DAMAGED",
      amount: 75_000,
      freight: 30_000,
      compensation: 10_000,
      text: "Коробка промокла, на ткани пятна.",
      objection: "Пятна отстирываются. Мы готовы вернуть часть суммы: 1050.00 руб.",
      withPhotos: true,
      hoursLeft: 36,
    }),
  ],
  17: [
    aReturn("OFFLINE_SUCCESS", { tracking, reviewed: true, payee: toHerAccount }),
    aRefund("FAILED", { reviewed: true, payee: byPost }),
  ],
  18: [
    aReturn("SUCCESS", { line: 0, tracking, reviewed: true }),
    aReturn("WAIT_SEND_WH", { line: 0, reason: "DEFECT", freight: 30_000, text: "Разошелся шов.", hoursLeft: 12 * 24 }),
    aRefund("SUCCESS", { line: 0, reviewed: true }),
  ],
  20: [{ type: "REFUND_UNSHIPPED", status: "SUCCESS", reason: "SLOW_DELIVERY", whole: true, reviewed: true }],
};

/**
 * Throws instead of skipping, so a row that points at an order or line that doesn't exist stops
 * the birth of the world at once and names the culprit.
 */
function annasOwn(world: World, order: number, line: number): OrderedLine {
  const ordered = lineOf(world, annasLine(order, line));
  if (!ordered) throw new Error(`Анна's order ${order} has no line ${line}`);
  return ordered;
}

/**
 * Two shots of the product in the colour of this SKU, so the photos of a claim match the very line
 * it is about.
 */
function photosOf(world: World, id: string): string[] {
  const { product: code = "", colour } = skuOf(world, id) ?? {};
  return ["model", "sku"].map((shot) => `/${bases.data}${picture({ code }, `${shot}/1000/${colour?.no}`)}`);
}

/**
 * `at` is the row's place in the list of its order. It numbers the claim, spaces out the filing
 * times and, unless the row says otherwise, picks the order line.
 */
function pastClaim(world: World, no: number, row: PastClaim, at: number, now: number): Claim {
  const { line: place = at, hoursLeft, withPhotos, ...facts } = row;
  const { order, line } = annasOwn(world, no, place);
  const { account, freight } = order.price;
  const cancelled = row.type === "REFUND_UNSHIPPED";
  // The row's facts come after the computed values and win over them: the damaged parcel of order
  // 16 gets 75,000 and 30,000 freight, together the 1050.00 roubles its objection names. Otherwise
  // a cancellation gives back what was paid, split into goods and freight, and other claims one
  // unit price. A missing hoursLeft or withPhotos spreads to nothing. Filing times step by 5 hours
  // from receipt, or from placing if nothing was received: row 0 at 5 hours, row 2 at 15.
  return newClaim(
    annasClaim(no, at),
    {
      order: order.id,
      lines: (row.whole ? order.lines : [line]).map(({ id }) => id),
      ...(cancelled ? { amount: account - freight, freight } : { amount: unitPrice(line) }),
      text: "",
      ...(hoursLeft && { dueAt: now + hoursLeft * hour }),
      ...(withPhotos && { photos: photosOf(world, line.sku) }),
      ...facts,
    },
    (order.receivedAt ?? order.placedAt) + (at + 1) * 5 * hour,
  );
}

/** One piece of the order's first line, for the next size. */
function addExchange(world: World, no: number, facts: Pick<Exchange, "status"> & Partial<Exchange>): Order {
  const { order, line } = annasOwn(world, no, 0);
  // Made before either record, since the replacement order and the exchange refer to each other by
  // id.
  const id = annasExchange(no);
  const filedAt = (order.receivedAt ?? order.placedAt) + day;
  // The replacement's number is the old one plus 300, so order 18 gets 318. It costs nothing,
  // hence the zero prices, but its line keeps the price paid for one piece. The next size is the
  // next SKU number, which holds only while the sizes of a colour are numbered in a row.
  const replacement: Order = {
    id: annasOrder(300 + no),
    batch: newId(world),
    customer: order.customer,
    way: order.way,
    address: order.address,
    payMethod: order.payMethod,
    status: "WAIT_BACK",
    lines: [
      { ...line, id: annasLine(300 + no, 0), sku: String(Number(line.sku) + 1), quantity: 1, paid: unitPrice(line) },
    ],
    price: { total: 0, discount: 0, additional: 0, freight: 0, deposit: 0, rest: 0, account: 0 },
    placedAt: filedAt,
    replacementFor: id,
  };
  world.orders.push(replacement);
  const about = { reason: "Не подошел размер", text: "Нужен на размер больше." };
  // The caller's facts come last and must bring the status, the one field without a value here.
  world.exchanges.push({
    id,
    order: order.id,
    line: line.id,
    replacement: replacement.id,
    filedAt,
    ...about,
    ...facts,
  });
  // Handed back so that the caller can take the replacement further, as happens with order 21.
  return replacement;
}

/**
 * Needs Anna's orders to be in the world already, since annasOwn looks up each line and throws if
 * it is missing; bornWorld adds them just before.
 */
export function addAnnasRecords(world: World, now: number): void {
  const past = Object.entries(claims).flatMap(([no, rows]) =>
    rows.map((row, at) => pastClaim(world, Number(no), row, at, now)),
  );
  // The table goes by order number, and later orders needn't have earlier claims, so all are put
  // in order of filing before they are added.
  world.claims.push(...past.sort((one, other) => one.filedAt - other.filedAt));

  addExchange(world, 18, { status: "UNUPLOAD_EXPR", dueAt: now + 2 * day });
  const onItsWay = addExchange(world, 21, { status: "INBOUND", tracking });
  ship(world, onItsWay, { [annasLine(321, 0)]: 1 }, now - day);
}

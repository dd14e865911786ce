/** The voucher of a store order: its codes, its record, and what the customer may ask of it. */
import type { PickupCodeStatus, PickupVoucher } from "../../../widget/records/orders";
import { day } from "../../durations";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { fullName } from "../customers/addresses";
import { type Customer, flag, newId, type Order, storeOf, type Voucher, type World } from "../world";
import { pageOf } from "./paging";
import { qrPicture } from "./qrPicture";

/**
 * Issues vouchers for store orders, turns them into records and answers the customer's requests
 * about them. A voucher lives on its order and keeps its newest code at codes[0], the place that
 * endCode, voucherRecord and the status filter read. The handlers search only the customer's own
 * orders, through storeOrders, and make their checks before they change anything. This pattern
 * takes +7 and ten digits, with no spaces or dashes.
 */
const mobile = /^\+7\d{10}$/;

type StoreOrder = Order & { voucher: Voucher };

/** Eight digits that look like chance and never repeat. */
function newCode(world: World, now: number): Voucher["codes"][number] {
  // The factor shares no divisor with 90,000,000, so different ids below that number give
  // different codes, from 10000000 to 99999999. Id 1 gives 58271123; id 2 gives 96542246 -
  // 90000000 + 10000000 = 16542246. BigInt keeps the product exact, and throws if the id is not a
  // whole number.
  const code = 10_000_000n + ((BigInt(newId(world)) * 48_271_123n) % 90_000_000n);
  return { code: String(code), status: "UNPICKED", issuedAt: now };
}

/** A store has the goods from tomorrow on for a week; a transfer takes four days more. */
export function issueVoucher(world: World, order: Order, now: number): Voucher {
  // Without a transfer the voucher runs from day 1 to day 8, with one from day 5 to day 12. These
  // dates are a plan: makeReady sets new ones when the goods are there.
  const fromAt = now + (order.way.transfer ? 5 : 1) * day;
  const phone = order.person?.phone ?? "";
  const codes = [newCode(world, now)];
  order.voucher = { id: newId(world), phone, fromAt, toAt: fromAt + 7 * day, ready: false, codes };
  return order.voucher;
}

export function endCode({ voucher }: Order, status: PickupCodeStatus, note?: string): void {
  const current = voucher?.codes[0];
  // An order without a voucher is left alone. A call without a note also clears an earlier one,
  // because Object.assign copies undefined too.
  if (current) Object.assign(current, { status, note });
}

function voucherRecord(world: World, order: StoreOrder): Partial<PickupVoucher> {
  const { voucher, person } = order;
  const store = storeOf(world, order.way.store);
  const codes = voucher.codes.map(({ code, status, note }) => ({
    msgCode: code,
    status,
    qrcodeStr: qrPicture(code),
    opration: note,
  }));
  return {
    pickupId: voucher.id,
    orderId: order.id,
    orderStatus: order.status,
    code: codes[0],
    codes,
    startDate: voucher.fromAt,
    expiredDate: voucher.toAt,
    notice: store?.notice ?? "",
    visible: flag(voucher.ready && !order.binnedAt),
    longitude: store?.longitude ?? "",
    latitude: store?.latitude ?? "",
    receivingInfo: {
      code: order.way.store,
      storeName: store?.name ?? "",
      name: person ? fullName(person) : "",
      userPhone: voucher.phone,
      nationalCode: "+7",
      notice: store?.notice ?? "",
      businessTime: store?.hours ?? "",
      storePhone: store?.phone ?? "",
      city: store?.region[1] ?? "",
      address: store?.address ?? "",
    },
  };
}

const storeOrders = (world: World, customer: Customer): StoreOrder[] =>
  world.orders.filter((order): order is StoreOrder => order.customer === customer.id && order.voucher !== undefined);

const byVoucher = (world: World, customer: Customer, id: string | undefined) =>
  storeOrders(world, customer).find(({ voucher }) => voucher.id === id);

const unknownVoucher = () => refuse("OD_PICKUP_NOT_FOUND", "Код для получения заказа не найден.");
const wrongPhone = () => refuse("UR_MOBILE_02", "Неверный номер телефона.");

export const voucherHandlers: Handlers = {
  queryForUserCodes: forCustomer(({ world, customer, args, body }) => {
    const storeName = body.text("storeName").trim().toLowerCase();
    // An empty order number, status or store name lets orders through its filter, since every text
    // includes "". An order whose store is not found drops out even then. The filters return new
    // arrays, so sorting does not disturb world.orders.
    const found = storeOrders(world, customer)
      .filter(({ id }) => id.includes(body.text("orderId").trim()))
      .filter(({ voucher }) => ["", voucher.codes[0]?.status].includes(body.text("status")))
      .filter(({ way }) => storeOf(world, way.store)?.name.toLowerCase().includes(storeName))
      .sort((one, other) => other.placedAt - one.placedAt);
    return pageOf(found, args, (order) => voucherRecord(world, order));
  }),

  queryForPickupCode: forCustomer(({ world, customer, args: [orderId, voucherId] }) => {
    const order = byVoucher(world, customer, voucherId);
    // Both ids must name the same order; a voucher paired with another order's id is refused like
    // an unknown one.
    return order && order.id === orderId ? answer([voucherRecord(world, order)]) : unknownVoucher();
  }),

  updatePickupPhone: forCustomer(({ world, customer, body }) => {
    const order = byVoucher(world, customer, body.text("pickupId"));
    if (!order) return unknownVoucher();
    if (!mobile.test(body.text("userPhone"))) return wrongPhone();
    order.voucher.phone = body.text("userPhone");
    return answer([]);
  }),

  createNewCode: forCustomer(({ world, now, customer, body }) => {
    const order = byVoucher(world, customer, body.text("pickupId"));
    // With no voucher found the left side is undefined, which equals no text, so this one test
    // covers a missing voucher and a wrong order id.
    if (order?.id !== body.text("orderId")) return unknownVoucher();
    if (order.status !== "WAIT_PICK") return refuse("OD_TIME_OUT", "Этот заказ не ожидает выдачи.");
    if (!mobile.test(body.text("userPhone"))) return wrongPhone();
    const { codes } = order.voucher;
    const [current, replaced] = codes;
    // The first replacement has no wait, because only one code exists then. After it, the wait
    // runs from the issue of the current code: replaced at 11:00, it can be replaced again from
    // 11:00 the next day.
    if (current && replaced && now < current.issuedAt + day) {
      return refuse("OD_CODE_LIMIT", "Новый код можно запросить только один раз в день.");
    }
    // This must come before unshift: endCode acts on codes[0], and afterwards that would be the
    // new code.
    endCode(order, "INVALID", `Заменен новым кодом для номера ${body.text("userPhone")}`);
    codes.unshift(newCode(world, now));
    return answer([]);
  }),
};

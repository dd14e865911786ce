/** An order being confirmed, as its customer reads it, and what the back end holds of it afterwards. */
import { isBornOrder } from "../../demo/backend/orders/numbers";
import type { TempOrder, TempOrderIdGroup, TempSubOrder } from "../../widget/records/checkout";
import type { ReplyEnvelope } from "../../widget/records/envelope";
import type { OrderRecord } from "../../widget/records/orders";
import type { ConfirmationParams } from "../../widget/script/contracts/pages";
import { anna, expect, type Shop } from "./road";

export interface Goods {
  productId: string;
  productCode: string;
  quantity: number;
  price: number;
  /** For goods that are collected: "PICKUP", the store, and whether a transfer brings them there. */
  distribution?: "PICKUP";
  distributionId?: string;
  noStockPickup?: "Y";
}

export const dresses: Goods = { productId: "1001010902", productCode: "M100101", quantity: 2, price: 1990 };
export const scarf: Goods = { productId: "1001020901", productCode: "M100102", quantity: 1, price: 990 };
export const trainers: Goods = { productId: "1001040901", productCode: "M100104", quantity: 1, price: 3490 };
export const jacket: Goods = { productId: "1001180901", productCode: "M100118", quantity: 1, price: 2490 };

/** A store that knows nobody to collect for Anna, and one where she has collected herself. */
export const inKievsky = { distribution: "PICKUP", distributionId: "9001" } as const;
export const inKhodynsky = { distribution: "PICKUP", distributionId: "9002" } as const;

export function confirmationOf(shop: Shop, frame = "order_details_ems_frm") {
  const page = shop.screen(frame);
  return {
    page,
    section: (heading: string) => page.locator("section", { has: page.getByRole("heading", { name: heading }) }),
    choice: (name: string | RegExp) => page.getByRole("radio", { name }),
    button: (name: string) => page.getByRole("button", { name, exact: true }),
    toPay: page.locator(".to-pay output, .bill output"),
    place: page.getByRole("button", { name: "Продолжить", exact: true }),
  };
}

/** One request of the module's own, in the customer's name. */
export async function ask<T>(shop: Shop, user: string, path: string, data: object = {}): Promise<ReplyEnvelope<T>> {
  const { ectoken } = await shop.panel("token", { phone: user });
  const headers = { Authorization: `bearer${ectoken}` };
  const reply = await shop.page.request.post(`/ru/estore/${path}/ru_RU`, { data, headers });
  expect(reply.ok(), path).toBe(true);
  return reply.json();
}

/** What the product page and the cart do before they open a confirmation. */
async function start(shop: Shop, goods: Goods[], user: string): Promise<TempOrderIdGroup[]> {
  const products = goods.map((line) => ({ distribution: "EXPRESS", distributionId: "", ...line }));
  const path = "pelma-od-service/order/createTempOrders";
  const reply = await ask<TempOrderIdGroup>(shop, user, path, { map: { products } });
  expect(reply.success, reply.msg).toBe(true);
  return reply.resp;
}

function open(shop: Shop, user: string, params: ConfirmationParams) {
  return shop.enter({ open: "order_details_ems_win", user, params: JSON.stringify(params) });
}

/** Opens the confirmation of these goods, as buy now does. */
export async function confirm(shop: Shop, goods: Goods[], user = anna) {
  await open(shop, user, { resp: await start(shop, goods, user), source: "2" });
  return confirmationOf(shop);
}

export const pickupOf = (shop: Shop) => confirmationOf(shop, "order_details_zt_frm");

/** The same for goods that are collected in a store. */
export async function confirmPickup(shop: Shop, goods: Goods, user = anna) {
  const params = JSON.stringify({ resp: await start(shop, [goods], user), source: "2" });
  await shop.enter({ open: "order_details_zt_win", user, params });
  return pickupOf(shop);
}

export function checkoutOf(shop: Shop) {
  const checkout = confirmationOf(shop, "settlement_frm");
  const card = (number: number) => checkout.page.getByRole("article", { name: `Заказ ${number}` });
  return { ...checkout, card, open: (number: number) => card(number).getByRole("button").first().click() };
}

/** Opens the checkout of goods that make several orders, as the cart does. */
export async function checkOut(shop: Shop, goods: Goods[], user = anna) {
  const params = JSON.stringify({ resp: await start(shop, goods, user), source: "1" });
  await shop.enter({ open: "settlement_win", user, params });
  return checkoutOf(shop);
}

export async function namePerson(shop: Shop): Promise<void> {
  const { page } = pickupOf(shop);
  await page.getByLabel("Фамилия получателя").fill("Ёлкин");
  await page.getByLabel("Имя получателя").fill("Пётр");
  await page.getByLabel("Тел.").fill("+79001112233");
}

/** The same as one of several orders of a checkout, which places them itself. */
export async function confirmForCheckout(shop: Shop, goods: Goods[], usedCoupons: string[]) {
  const tempOrderParam = (await start(shop, goods, anna)).flatMap(({ tempIds }) =>
    tempIds.map((tempId) => ({ tempId })),
  );
  const path = "pelma-od-service/order/queryForTempOrders";
  const [orderData] = (await ask<TempOrder>(shop, anna, path, tempOrderParam)).resp;
  await open(shop, anna, { orderData, tempOrderParam, usedCoupons });
  return confirmationOf(shop);
}

/** The orders that the customer has placed in this test, the newest first. */
export async function ordersOf(shop: Shop, user = anna): Promise<OrderRecord[]> {
  const { resp } = await ask<OrderRecord>(shop, user, "pelma-od-service/order/queryForUserOrders/1/100");
  return resp.filter(({ orderId }) => !isBornOrder(orderId));
}

/** What the back end holds of the order on the screen. */
export async function heldOrder(shop: Shop): Promise<TempSubOrder> {
  const { resp }: ConfirmationParams = JSON.parse(new URL(shop.page.url()).searchParams.get("params") ?? "{}");
  const path = "pelma-od-service/order/queryForTempOrders";
  const held = (await ask<TempOrder>(shop, anna, path, [{ tempId: resp?.[0]?.tempIds[0] }])).resp[0]?.orders[0];
  if (!held) throw new Error("The back end holds no such order");
  return held;
}

/** Chooses the only thing that an order without gifts still lacks. */
export async function chooseCarrier(shop: Shop, name = "DPD"): Promise<void> {
  const carrier = confirmationOf(shop).choice(new RegExp(name));
  await carrier.click();
  await expect(carrier).toBeChecked();
}

export async function chooseCoupon(page: ReturnType<typeof confirmationOf>, name: string): Promise<void> {
  await page.section("ПРОМОКОДЫ").locator("[aria-expanded]").click();
  await page.choice(name).click();
}

/** Chooses colour and size of the gift that comes with larger orders. */
export async function chooseGift(shop: Shop): Promise<void> {
  const { page, button } = confirmationOf(shop);
  await button("Пожалуйста, выберите цвет и размер").click();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("button", { name: "Молочный" }).click();
  await sheet.getByRole("button", { name: "M", exact: true }).click();
  await sheet.getByRole("button", { name: "ОК" }).click();
}

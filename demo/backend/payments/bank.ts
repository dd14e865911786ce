/** A bank's pages. They run apart from the shop's origin and get no cookie, so their addresses name the world. */
import { settle } from "../clock";
import { escaped } from "../files/otherAddress";
import { pay } from "../orders/life";
import { type Order, roubles } from "../world";
import { worldName, worldOf } from "../worlds";

export const sumOf = (orders: Order[]): number => orders.reduce((sum, { price }) => sum + price.account, 0);

/** What a wallet or a bank is given to pay. */
export const billOf = (orders: Order[]): string => orders.map(({ id }) => id).join("-");

const page = (body: string): Response =>
  new Response(
    `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Банк</title>
<style>
  body { font: 16px/1.5 sans-serif; margin: 24px; color: #1b1b1b; text-align: center }
  button { width: 100%; height: 48px; margin-top: 12px; border: 1px solid #1f5c99; background: #fff; font: inherit }
  button:first-of-type { background: #1f5c99; color: #fff }
</style>
<main>${body}</main>
</html>`,
    { headers: { "Content-Type": "text/html; charset=utf-8" } },
  );

/** What the shop hands to the module: a form that takes its frame to the bank by itself. */
export const bankForm = (orders: Order[], headers: Headers): Response =>
  page(`<form action="/outside/bank/card">
  <input type="hidden" name="bill" value="${billOf(orders)}">
  <input type="hidden" name="session" value="${worldName(headers.get("Cookie")) ?? ""}">
</form>
<script>document.forms[0].submit()</script>`);

/** It leaves no step in the browser's history, which is the phone's way back. */
const button = (text: string, to: string): string =>
  `<button data-to="${escaped(to)}" onclick="location.replace(this.dataset.to)">${text}</button>`;

export function bankVisit(path: string, query: URLSearchParams, now: number): Response {
  const world = worldOf(`world=${query.get("session") ?? ""}`, now);
  settle(world, now);
  const ids = query.get("bill")?.split("-") ?? [];
  const orders = world.orders.filter(({ id }) => ids.includes(id));
  if (path.endsWith("/card")) {
    return page(`<h1>${roubles(sumOf(orders)).toFixed(2)} руб.</h1><p>Карта •••• 4242</p>
${button("Оплатить", `payment_result?${query}&agreed`)}${button("Отказаться", `payment_result?${query}`)}`);
  }
  if (query.has("agreed")) for (const order of orders) pay(world, order, now);
  return page(`<p>Возвращаемся в магазин…</p><script>parent.postMessage({ address: location.href }, "*")</script>`);
}

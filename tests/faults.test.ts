/**
 * Everything that can go wrong between the tap that places an order and the result. Whatever happens, a customer who
 * just goes on ends with exactly one order, paid once, for the sum on the screen.
 */
import type { Locator, Route } from "@playwright/test";
import {
  checkOut,
  chooseCarrier,
  confirm,
  confirmationOf,
  dresses,
  inKhodynsky,
  ordersOf,
  scarf,
} from "./steps/confirmation";
import { answer, button, goBack } from "./steps/customer";
import { lost, unheard } from "./steps/network";
import { anna, expect, type Shop, test } from "./steps/road";

/**
 * The sum as the result page writes it; the orders carry the same amount as the number 1290.
 */
const sum = "1290.00 руб.";
/**
 * In milliseconds. Longer than the 700 that goOn waits for the result in one round, so the
 * customer goes on tapping while the request is still held.
 */
const late = 1500;

/**
 * Comes with HTTP status 200: the refusal is told by success and msgCode alone.
 */
const refusal = { success: false, resp: [], msg: "", msgCode: "OD_PAYMENT_PRICE_CHANGE", total: 0 };

/** The back end does what it was asked, and says so in a form that nobody can use. */
const damaged = (resp: unknown) => async (route: Route) => {
  // The request really reaches the back end here, so an order may exist although the page can't
  // read which one.
  await route.fetch();
  await route.fulfill({ json: { success: true, resp } });
};

/** What becomes of the first request; the next ones come through. */
const faults = {
  "no way out": (route: Route) => route.abort(),
  "answer lost": async (route: Route) => {
    // Fetching before aborting is what tells this fault from "no way out": the back end has acted,
    // while the page sees the same failed request.
    await route.fetch();
    await route.abort();
  },
  "status 500": (route: Route) => route.fulfill({ status: 500 }),
  "late answer": async (route: Route) => {
    await new Promise((resolve) => setTimeout(resolve, late));
    await route.continue();
  },
  "session over": (route: Route) => route.fulfill({ status: 401 }),
  "answer without a list": damaged(null),
  "answer without an order": damaged([{}]),
  // Answered without a fetch, so the back end never hears of this request and a repeat is the
  // first it gets.
  refusal: (route: Route) => route.fulfill({ json: refusal }),
  "nothing but a double tap": (route: Route) => route.continue(),
};

type Fault = keyof typeof faults;

/** Requests on the way, with the faults that each can meet. */
const requests: Record<string, Fault[]> = {
  "order/createOrders": Object.keys(faults) as Fault[],
  // Nor does the page hear what it asks then: whether the order is placed, and which one it is.
  "order/(createOrders|queryForTempOrders|queryForUserOrders)": ["answer lost"],
  "demo/state": ["no way out", "status 500", "late answer"],
  "demo/pay": ["no way out", "answer lost", "status 500", "late answer", "nothing but a double tap"],
};

/**
 * Faults are counted by full address, not by pattern. With
 * "order/(createOrders|queryForTempOrders|queryForUserOrders)" the first request to each of the
 * three endpoints meets the fault, and a repeat of the same address passes. The end of the
 * expression, a slash or the end of the address, keeps "demo/pay" from matching a longer name that
 * merely begins so.
 */
async function failOnce(shop: Shop, request: string, fault: Fault): Promise<void> {
  const met = new Set<string>();
  await shop.page.route(new RegExp(`/${request}(/|$)`), (route) => {
    const address = route.request().url();
    if (met.has(address)) return route.continue();
    // Noted before the fault runs, since a fault can take its time: the other half of a double tap
    // may arrive meanwhile and has to count as a repeat.
    met.add(address);
    return faults[fault](route);
  });
}

/** Taps whatever leads on, as somebody would who wants the goods. */
async function goOn(shop: Shop, place: Locator, result: Locator): Promise<void> {
  const signIn = shop.screen("login_frm");
  const ways = [
    shop.page.getByRole("button", { name: /^(ОК|ПРОДОЛЖИТЬ|Да|Оплатить|Повторить)$/ }),
    signIn.getByRole("button", { name: "ВОЙТИ", exact: true }),
    shop.page.frameLocator(".window:not([inert]) iframe[name$=_frm]").getByRole("button", { name: "ПОВТОРИТЬ" }),
    shop.screen("order_payment_fail_frm").getByRole("button", { name: "ОПЛАТИТЬ" }),
    place,
  ];
  // Each round makes at most one tap and then gives the result 700 ms to appear. A round that
  // throws is simply run again, until 20 seconds are over.
  await expect(async () => {
    // The order matters: the place button stands last, so it is tapped again only when no dialog,
    // sign-in or retry button can be.
    for (const way of ways) {
      // Both questions are answered at once, without waiting, so a way that isn't on the screen
      // costs the round no time.
      if (!(await way.isVisible()) || !(await way.isEnabled())) continue;
      // The sign-in button is recognised by its position in ways; moving the entries means
      // changing this index too.
      if (way === ways[1]) {
        await signIn.getByLabel("Номер телефона").fill(`+7${anna}`, { timeout: 500 });
        await signIn.getByLabel("Пароль", { exact: true }).fill("secret1", { timeout: 500 });
      }
      // The button may vanish between the check and the tap. The short limit ends the round early,
      // and the next one looks at the screen afresh.
      await way.click({ timeout: 500 });
      break;
    }
    await expect(result).toBeVisible({ timeout: 700 });
  }).toPass({ timeout: 20_000 });
}

// One test for each pair: 9 faults for createOrders, then 1, 3 and 5 for the other entries, 18 in
// all.
for (const [request, met] of Object.entries(requests)) {
  for (const fault of met) {
    test(`${request}: ${fault}`, async ({ shop }) => {
      const { place } = await confirm(shop, [scarf]);
      await chooseCarrier(shop);
      const before = await ordersOf(shop);
      // Set up only now, so that requests made on the way to the confirmation don't use up the
      // fault.
      await failOnce(shop, request, fault);
      await place.dblclick();
      // The payment request goes out from the sheet that follows the order, so the double tap has
      // to be repeated there.
      if (request === "demo/pay") await shop.page.getByRole("button", { name: "Оплатить" }).dblclick();
      await goOn(shop, place, shop.screen("order_payment_success_frm").getByText(sum));

      const after = await ordersOf(shop);
      // Exactly one more: this catches a lost order as well as a second one.
      expect(after).toHaveLength(before.length + 1);
      expect(after[0]).toMatchObject({ status: "WAIT_SHIP", price: { account: 1290 } });
    });
  }
}

const amongSeveral: [request: string, fault: Fault][] = [
  ["order/createOrders", "no way out"],
  ["order/createOrders", "answer lost"],
  ["order/createOrders", "answer without a list"],
  ["order/createOrders", "session over"],
  ["order/createOrders", "refusal"],
  ["order/(createOrders|queryForTempOrders|queryForUserOrders)", "answer lost"],
];

for (const [request, fault] of amongSeveral) {
  test(`several orders are placed all together and once, ${request}: ${fault}`, async ({ shop }) => {
    // The scarf is to be delivered and the dress comes from a store, which makes two cards and two
    // orders; only the card opened next needs a carrier.
    const { card, open, place } = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
    await open(2);
    await chooseCarrier(shop);
    await confirmationOf(shop).button("ОК").click();
    await expect(card(2)).toContainText("DPD");
    // A trial runs Playwright's checks for a tap without tapping. The button is thus ready before
    // the fault is laid, and nothing is ordered yet.
    await place.click({ trial: true });
    await failOnce(shop, request, fault);
    await place.dblclick();
    // With several orders the way ends at the list of orders, so its heading is the result to wait
    // for.
    await goOn(shop, place, shop.screen("my_order_form_win").getByRole("heading"));

    const placed = await ordersOf(shop);
    // Without a comparison function sort goes by text, which gives the right order here because
    // both sums have four digits. The exact list also rules out a third order.
    expect(placed.map(({ price }) => price.account).sort()).toEqual([1290, 1990]);
  });
}

test("a cash order whose line drops is not placed again: the page warns, and the cart beneath reads anew", async ({
  shop,
}) => {
  await shop.enter({ user: anna });
  await button(shop.home, /^Корзина/).click();
  const cart = shop.screen("shopping_cart_frm");
  const shirt = cart.getByRole("listitem").filter({ hasText: "Рубашка" });
  // Everything is unticked first, so the shirt alone goes into the order.
  await cart.getByRole("checkbox", { name: "ВЫБРАТЬ ВСЕ" }).uncheck();
  await shirt.getByRole("checkbox").check();
  await button(cart, "ПРОДОЛЖИТЬ").click();
  const { page, choice, place } = confirmationOf(shop);
  await choice("Оплата при получении").click();
  await chooseCarrier(shop);

  const anything = "**/estore/**";
  await shop.page.route(anything, lost);
  // Playwright asks the route registered last first. Were the two swapped, the wider pattern could
  // take createOrders as well, and the order would not be placed unheard.
  await shop.page.route("**/createOrders/**", unheard);
  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await button(page, "ПОВТОРИТЬ").click();
  await expect(page.getByText("Возможно, он уже оформлен")).toBeVisible();
  await expect(place).toBeHidden();
  await goBack(shop, "order_details_ems_win");
  const again = button(cart, "ПОВТОРИТЬ");
  await expect(again).toBeVisible();
  // The cart's retry can succeed only once the line is back; unroute needs the same pattern that
  // was registered, hence the constant.
  await shop.page.unroute(anything);
  await again.click();
  await expect(cart.getByRole("listitem").first()).toBeVisible();
  await expect(shirt).toHaveCount(0);
  // An array given to toMatchObject must also match in length, so this means one order and no
  // second.
  expect(await ordersOf(shop)).toMatchObject([{ payMethod: "cash" }]);
});

/** Анна's session ends and somebody signs in: she goes on where she was, and nobody else meets anything of hers. */
import type { FrameLocator } from "@playwright/test";
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import { checkOut, chooseCarrier, confirm, confirmPickup, dresses, inKhodynsky, scarf } from "./steps/confirmation";
import { answer, button, goBack, scrollToEnd, signInAs } from "./steps/customer";
import { tellPages, watchDevice } from "./steps/host";
import { hold, lost, once, sentTo } from "./steps/network";
import { listOf } from "./steps/orders";
import { anna, boris, expect, gleb, type Opening, type Shop, test } from "./steps/road";
import { endableSession, openOver } from "./steps/session";

/**
 * Matches the call that tells whose a token is. The tests below hold it back, lose it, or let one
 * call through and lose the rest, to see what a screen shows while the customer is still unknown.
 */
const whoseToken = "**/auth/user/*";

test.beforeEach(({ page }) =>
  // The host's question for a rating would come between the taps.
  page.route("**/selectAppOrder/**", (route) => route.fulfill({ json: { success: false } })),
);

interface HerScreen {
  /**
   * The bare stem of the window's names: the launch adds "_win" to it and the test looks into the
   * screen with "_frm" added, so "coupon" stands for coupon_win and coupon_frm.
   */
  name: string;
  /**
   * Its result is only waited for and then dropped, so an entry may return whatever its own step
   * returns.
   */
  reach: (shop: Shop) => Promise<unknown>;
  /** Stands there for her, and not for Глеб. */
  hers: string | RegExp;
  /** Selects what Глеб gets there; without it the window closes. */
  his?: string;
}

/**
 * Builds an entry for a screen that the shop can launch directly. Without the third argument the
 * entry has no text for Глеб, and the test then expects the window to be gone.
 */
const launched = (name: string, hers: HerScreen["hers"], his?: HerScreen["his"], params?: Opening): HerScreen => ({
  name,
  hers,
  his,
  // The extra parameters come last, so they add an order number to the launch and could also
  // replace the user or the window named before them.
  reach: (shop) => shop.enter({ open: `${name}_win`, user: anna, ...params }),
});

/** An empty page, not one that failed. */
const empty = ".empty:not(:has-text('ПОВТОРИТЬ'))";

/**
 * Entries with a text for Глеб are screens that he may see too, empty or with his own number.
 * Those without one hang on an order or a purchase of hers, so nothing could stand there for him.
 * The last three are reached through the checkout, since they need goods that were chosen first.
 */
const screens: HerScreen[] = [
  launched("my_order_form", /руб\./, empty),
  launched("chargeback_list", /63000\d+/, empty),
  launched("order_recovery", /руб\./, empty),
  launched("pick_proof", "Ходынский", empty),
  launched("address_book", "Тверская", empty),
  launched("coupon", "на любой заказ", empty),
  launched("collection", "В КОРЗИНУ", empty),
  launched("shopping_cart", "ВЫБРАТЬ ВСЕ", empty),
  launched("my_zelvan", "900001", "text=900004"),
  launched("mem_card", "900001", "text=900004"),
  launched("my_order_details_express", "Королёва", undefined, { orderNum: annasOrder(8) }),
  launched("after_sales", "Причина возврата", undefined, {
    detailId: annasLine(8, 0),
    orderNum: annasOrder(8),
    distribution: "EXPRESS",
  }),
  { name: "order_details_ems", hers: "Тверская", reach: (shop) => confirm(shop, [scarf]) },
  { name: "order_details_zt", hers: "Ходынский", reach: (shop) => confirmPickup(shop, { ...dresses, ...inKhodynsky }) },
  {
    name: "settlement",
    hers: "Королёва",
    reach: (shop) => checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]),
  },
];

/** A window over her screen finds the session ended, and is left again after the sign-in. */
async function signInAbove(shop: Shop, phone: string): Promise<void> {
  // The upper window is the one that runs into the ended session, so the screen below learns of
  // the new customer without having asked for anything itself. Going back then brings that lower
  // screen to the front, where the test reads it.
  await openOver(shop, "order_recovery_win");
  await signInAs(shop, phone);
  await goBack(shop, "order_recovery_win");
}

/** A mark that only this very document has. */
const mark = (page: FrameLocator) => page.locator("html").evaluate((root) => root.setAttribute("data-met", ""));

for (const { name, reach, hers, his } of screens) {
  // Runs two rounds on one open window: first Анна returns and has to find the same document, then
  // Глеб signs in and has to find nothing of hers.
  test(`${name} stays as it is for her, and holds nothing of hers for the next customer`, async ({ shop }) => {
    const endSession = endableSession(shop);
    await reach(shop);
    const page = shop.screen(`${name}_frm`);
    await expect(page.getByText(hers).first()).toBeVisible();
    // The attribute lives only in the loaded document. A reload would show the same text but lose
    // the mark, so finding it again after the sign-in proves that the page was kept.
    await mark(page);

    await endSession();
    await signInAbove(shop, anna);
    await expect(page.getByText(hers).first()).toBeVisible();
    await expect(page.locator("html[data-met]")).toHaveCount(1);

    await endSession();
    await signInAbove(shop, gleb);
    // Counts all windows of the shop, not just this one: with nothing to show Глеб the whole pile
    // is closed, and the test ends here.
    if (!his) return expect(shop.page.locator(".window")).toHaveCount(0);
    // His content is awaited before hers is ruled out. The other way round, a page that is still
    // blank would pass.
    await expect(page.locator(his).first()).toBeVisible();
    await expect(page.getByText(hers)).toHaveCount(0);
  });
}

/** Her list has its first ten orders, and the second page finds the session ended. */
async function endedOnSecondPage(shop: Shop) {
  // Scrolling to the end asks for the second page, and that request meets the ended session. The
  // helper returns with the sign-in screen in front, so each caller decides who signs in and what
  // happens to the question of whose the token is.
  const endSession = endableSession(shop);
  await shop.enter({ open: "my_order_form_win", user: anna });
  const list = listOf(shop);
  await expect(list.cards).toHaveCount(10);
  await endSession();
  await scrollToEnd(list.page);
  await expect(button(shop.screen("login_frm"), "ВОЙТИ")).toBeVisible();
  return list;
}

test("until the back end has named the customer, her list is hidden and asks for nothing", async ({ shop }) => {
  const asked = sentTo(shop, "auth/user");
  const { cards } = await endedOnSecondPage(shop);
  // Held from before the sign-in until name() is called, which opens a stretch of time in which a
  // new token exists but no customer belongs to it yet.
  const name = await hold(shop, whoseToken);
  // Collecting starts only here, so the pages read before the session ended are not counted.
  const pages = sentTo(shop, "queryForUserOrders");
  await signInAs(shop, anna);
  await expect(cards).toHaveCount(0);
  expect(pages).toEqual([]);
  name();
  // Twenty cards are the first ten and the second page that had failed: the list goes on from
  // where she was.
  await expect(cards).toHaveCount(20);
  // Once for each of her two tokens, however often the host repeated them; on a slow line the window in front asks too.
  expect(asked.length).toBeLessThan(4);
});

test("when nobody can be named, the list starts afresh", async ({ shop }) => {
  const { page } = await endedOnSecondPage(shop);
  // With this call lost the page can't tell whether the token is still hers. It has to give up her
  // ten orders and read the list anew, which for Глеб is empty.
  await shop.page.route(whoseToken, lost);
  await signInAs(shop, gleb);
  await expect(page.getByText("У вас пока нет заказов.")).toBeVisible();
  await expect(shop.page.getByText("Ошибка запроса")).toHaveCount(0);
});

test("a launch with another token closes her windows, and not the one that it opened", async ({ shop }) => {
  await shop.enter({ open: "my_order_form_win", user: anna, system: "ios" });
  await listOf(shop).cards.first().getByRole("button").first().click();
  const details = shop.page.locator("iframe[name^=my_order_details]");
  // Two frames, because the window and the screen inside it both have names that start with
  // my_order_details.
  await expect(details).toHaveCount(2);

  // The token of Борис is fetched without any sign-in and handed over as a launch parameter, so
  // the launch itself is the only sign of the change.
  const { ectoken } = await shop.panel("token", { phone: boris });
  await openOver(shop, "collection_win", { ecid: ectoken, env: "idc" });
  await expect(shop.screen("collection_frm").getByText("В КОРЗИНУ").first()).toBeVisible();
  await expect(details).toHaveCount(0);
  await goBack(shop, "collection_win");
  // Her list stayed open beneath the new window, but now shows the orders of Борис, who has none.
  await expect(listOf(shop).page.locator(empty)).toBeVisible();
});

test("a list that the host launched doesn't bring its old token back after a cancellation", async ({ shop }) => {
  const asked = await watchDevice(shop, { unanswered: ["RequestLogin"] });
  const { cards } = await endedOnSecondPage(shop);
  await signInAs(shop, anna);
  await expect(cards).toHaveCount(20);
  await openOver(shop, "see_cancel_order_win", { detailId: annasLine(6, 0) });
  await goBack(shop, "see_cancel_order_win");
  // Back from the cancellation the list is read again from its first page, hence ten cards and not
  // twenty. Had it used the token of its launch, that read would have met the ended session and
  // asked for a second sign-in.
  await expect(cards).toHaveCount(10);
  expect(asked("requestLogin")).toHaveLength(1);
});

test("the result of a payment names sum and order as soon as a new token is known to be hers", async ({ shop }) => {
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await place.click();
  await expect(button(shop.page, "Оплатить")).toBeVisible();
  const name = await hold(shop, whoseToken);
  const { ectoken } = await shop.panel("token", { phone: anna });
  await tellPages(shop, "order_details_ems_frm", "LoginSuccess", { ectoken, env: "idc" });
  await answer(shop, "Оплатить");
  const result = shop.screen("order_payment_success_frm").getByRole("main");
  // The result is already usable while the customer is unknown; sum and order number follow only
  // after the held answer is let go.
  await expect(button(result, "ПОСМОТРЕТЬ ЗАКАЗ")).toBeVisible();
  name();
  await expect(result).toContainText(/1290\.00.*Заказы:\s\d+/);
});

test.describe("the payee's phone in the return of her cash order", () => {
  // Анна signs in both times. After her own session her number is filled in, with any separators
  // between the groups; after that of Борис the field may hold nothing but the country code.
  for (const [before, phone] of [
    [anna, /912.*345.*67.*89/],
    [boris, /^(\+7)?$/],
  ] as const) {
    test(`after the session of ${before} has ended`, async ({ shop }) => {
      const endSession = endableSession(shop);
      await shop.enter({ open: "my_zelvan_win", user: before });
      // Waits until the member page knows its customer, so that there is something of the earlier
      // session that could be carried over.
      await expect(shop.screen("my_zelvan_frm").getByText(`ЛОГИН: +7${before}`)).toBeVisible();
      await endSession();
      await openOver(shop, "order_recovery_win");
      // The first question is whose the new token is. A further one, of the member centre, would store her phone anew.
      await shop.page.route(whoseToken, lost);
      // Must come after the blanket route: Playwright tries the newest route first, so this one
      // lets a single call through and the later ones fall to the loss.
      await once(shop, whoseToken, (route) => route.continue());
      await signInAs(shop, anna);
      const params = { detailId: annasLine(9, 0), orderNum: annasOrder(9), distribution: "EXPRESS" };
      await openOver(shop, "after_sales_win", params);
      await expect(shop.screen("after_sales_frm").locator("#contactPhone")).toHaveValue(phone);
    });
  }
});

for (const system of ["ios", "android"] as const) {
  test(`a sign-out on ${system} whose token is revoked already ends, and asks for no sign-in`, async ({ shop }) => {
    const asked = await watchDevice(shop);
    await shop.page.route("**/revokeToken/*", (route) => route.fulfill({ status: 401 }));
    await shop.enter({ open: "my_zelvan_win", user: anna, system });
    // Started before the tap, since an answer that came first would never be seen by a wait begun
    // later.
    const refused = shop.page.waitForResponse("**/revokeToken/*");
    await button(shop.screen("my_zelvan_frm"), "ВЫЙТИ").click();
    if (system === "ios") await answer(shop, "Выйти");
    await refused;
    await expect(shop.home).toBeVisible();
    // One call for the menu and none for a sign-in: the refused revocation counts as an ended
    // session, not as a reason to sign in again.
    expect([asked("goMenu").length, asked("requestLogin").length]).toEqual([1, 0]);
  });
}

test("on Android the back key doesn't cut a sign-out short", async ({ shop }) => {
  const asked = await watchDevice(shop);
  await shop.enter({ open: "my_zelvan_win", user: anna, system: "android" });
  const revoke = await hold(shop, "**/revokeToken/*");
  await button(shop.screen("my_zelvan_frm"), "ВЫЙТИ").click();
  await expect(button(shop.screen("my_zelvan_win"), "Назад")).toBeHidden();
  // Going back in the browser's history stands for the Android key, which works even though the
  // button on the screen is hidden.
  await shop.page.evaluate(() => history.back());
  revoke();
  await expect(shop.home).toBeVisible();
  expect(asked("goMenu")).toHaveLength(1);
});

test("on iOS a double tap asks the host once, and a host that doesn't answer can be asked again", async ({ shop }) => {
  const asked = await watchDevice(shop, { unanswered: ["goMenu"] });
  await shop.page.clock.install();
  await shop.enter({ open: "my_zelvan_win", user: anna, system: "ios" });
  const signOut = button(shop.screen("my_zelvan_frm"), "ВЫЙТИ");
  await signOut.dblclick();
  // The page's clock is moved on by a second, after which a tap counts as a new one although the
  // host never answered the first.
  await shop.page.clock.fastForward(1000);
  await signOut.click();
  // Waiting for more than one call and then demanding exactly two also catches a double tap that
  // asked twice, which would make three.
  await expect.poll(() => asked("goMenu").length).toBeGreaterThan(1);
  expect(asked("goMenu")).toHaveLength(2);
});

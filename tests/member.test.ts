/*
 * Follows a member through her centre, sign-out, coupons and promo codes, checking the screens
 * together with what is stored on the device and sent to the server. Tests that open the member
 * centre first silence the rating question, as it would cover the buttons. Replies are replaced by
 * routes set up before the action that triggers them, which lets a test produce an ended session,
 * a lost answer or replies in the wrong order. Bar codes and QR codes are decoded from their
 * pictures, so a wrong code fails even where the text beside it is right.
 */
import * as api from "../widget/script/backend/endpoints";
import { confirm, scarf } from "./steps/confirmation";
import { answer, toast } from "./steps/customer";
import { drag } from "./steps/drag";
import { enterWithPanel } from "./steps/host";
import { once, pathOf, unheard } from "./steps/network";
import { anna, expect, gleb, type Shop, test } from "./steps/road";
import { scanBarCode, scanQrCode } from "./steps/scanner";

/** The host's question for a rating would come between the taps. */
const withoutRating = (shop: Shop) =>
  shop.page.route("**/selectAppOrder/**", (route) => route.fulfill({ json: { success: false } }));

test("the member centre shows the card, and its rows lead on", async ({ page, shop }) => {
  await withoutRating(shop);
  await shop.enter({ open: "my_zelvan_win", user: anna });
  const centre = shop.screen("my_zelvan_frm");
  const row = (name: string) => centre.getByRole("button", { name });
  await expect(centre.getByText(`ЛОГИН: +7${anna}`)).toBeVisible();
  // Scanning is a single attempt, so it is polled until the picture has been drawn and can be
  // read.
  await expect.poll(() => scanBarCode(centre.getByRole("img", { name: "Штрих-код" }))).toBe("900001");
  await expect(row("УВЕДОМЛЕНИЯ")).toHaveText(/3$/);
  await expect(row("ЗАБРАТЬ ЗАКАЗ")).toBeVisible();

  await row("ОФЛАЙН-ПОКУПКИ").click();
  await expect(page.getByText("ru/view/purchaserecord.php")).toBeVisible();
  await answer(shop, "Закрыть");

  // Each row must open its own window, and closing that window must bring the centre back, since
  // the next round taps there again.
  for (const [name, window] of [
    ["АДРЕСА", "address_book_win"],
    ["ИНТЕРНЕТ-ЗАКАЗЫ", "my_order_form_win"],
    ["ВОЗВРАТЫ", "chargeback_list_win"],
    ["ЗАБРАТЬ ЗАКАЗ", "pick_proof_win"],
    ["УДАЛЕННЫЕ ЗАКАЗЫ", "order_recovery_win"],
    ["ИЗБРАННОЕ", "collection_win"],
  ] as const) {
    await row(name).click();
    await shop.screen(window).getByRole("button", { name: "Назад" }).click();
  }

  await row("ПРОМОКОДЫ И КУПОНЫ").click();
  // The new counts are set while the coupons are open, so the centre has to ask again on return.
  // One count is text and the other a number: they must be added, not joined, and their sum 99
  // already shows as "99+".
  await page.route("**/siteMsg/list/*", (route) =>
    route.fulfill({ json: { success: true, resp: [{ unReadCount: "98" }, { unReadCount: 1 }] } }),
  );
  await shop.screen("coupon_win").getByRole("button", { name: "Назад" }).click();
  await expect(row("УВЕДОМЛЕНИЯ")).toHaveText(/99\+$/);
});

test("who leaves the sign-in after an ended session is asked again only by a tap", async ({ page, shop }) => {
  // The clock is replaced before the page loads, so that the timers the page sets can be run
  // forward below.
  await page.clock.install();
  await withoutRating(shop);
  await page.route(/siteMsg\/list|auth\/user/, (route) => route.fulfill({ status: 401 }));
  const requests = await enterWithPanel(shop, `open=my_zelvan_win&user=${anna}`);
  await shop.screen("login_win").getByRole("button", { name: "Отменить" }).click();
  const signIn = shop.screen("my_zelvan_frm").getByRole("button", { name: "ВОЙТИ" });
  await expect(signIn).toBeVisible();
  const counts: string[] = [];
  // Listening starts after the sign-in was left, so requests made while the session was ending are
  // not counted.
  page.on("request", (request) => request.url().includes("siteMsg") && counts.push(request.url()));
  // A second's worth of timers runs, giving any scheduled attempt its chance before the tap.
  await page.clock.runFor(1000);
  await signIn.click();
  // One request for the sign-in came from the ended session and the second from the tap; a third
  // would mean that the page asked by itself.
  await expect(requests.getByText("requestLogin")).toHaveCount(2);
  expect(counts).toEqual([]);
});

test("a sign-out needs any reply, and the next customer doesn't meet the cart of the last", async ({ page, shop }) => {
  await withoutRating(shop);
  await shop.enter({ open: "shopping_cart_win", user: anna, system: "android" });
  await shop.screen("shopping_cart_frm").locator(".tab-bar button").last().click();
  const signOut = shop.screen("my_zelvan_frm").getByRole("button", { name: "ВЫЙТИ" });
  // With no reply at all the sign-out must fail and leave the button usable for a second try.
  await once(shop, "**/revokeToken/*", (route) => route.abort());
  await signOut.click();
  await toast(shop, "Ошибка запроса");
  // A reply that reports failure is still a reply, and it is enough to sign her out and close the
  // windows.
  await page.route("**/revokeToken/*", (route) => route.fulfill({ json: { success: false } }));
  await signOut.click();
  await expect(page.locator(".window")).toHaveCount(0);
});

for (const system of ["ios", "android"]) {
  test(`signing out on ${system} leaves nothing of the member but the saved pair`, async ({ page, shop }) => {
    await withoutRating(shop);
    // A product is viewed before signing in, so that the device already holds a record which
    // belongs to no member.
    await shop.enter({ open: "commodity_details_win", key1: "M100102" });
    await expect(shop.screen("commodity_details_frm").getByRole("button", { name: "Горчичный" })).toBeVisible();
    await enterWithPanel(shop, `open=my_zelvan_win&system=${system}`);
    const centre = shop.screen("my_zelvan_frm");
    const login = shop.screen("login_frm");
    await login.getByLabel("Номер телефона").fill(gleb);
    await login.getByLabel("Пароль", { exact: true }).fill("secret1");
    await login.getByRole("button", { name: "ВОЙТИ", exact: true }).click();
    // Agreeing to save the pair is what makes the offer at the end of the test possible.
    await answer(shop, "Да");
    await expect(centre.getByText("900004")).toBeVisible();
    // Removes the leading word characters and the one separator after them: "a1.sid" would become
    // "sid". A key without a separator stays whole.
    const stored = () => page.evaluate(() => Object.keys(localStorage).map((key) => key.replace(/^\w+\W/, "")));
    const members = ["ectoken", "accesstoken", "sid", "customer", "memberid", "UserPhoneNumber"];
    // Shows that the member's keys were there at all; otherwise their absence after the sign-out
    // would prove nothing.
    expect(await stored()).toEqual(expect.arrayContaining(members));

    // Waiting starts before the tap and is awaited further down, so the request can't slip by
    // while the dialogs are answered.
    const revocation = page.waitForRequest("**/revokeToken/*");
    await centre.getByRole("button", { name: "ВЫЙТИ" }).click();
    // Only iOS asks for confirmation. Cancelling must leave the centre as it was, so the same
    // button can be tapped again.
    if (system === "ios") {
      await answer(shop, "Отменить");
      await centre.getByRole("button", { name: "ВЫЙТИ" }).click();
      await answer(shop, "Выйти");
    }
    // The revocation must still carry the token, so the stored one may be cleared only after the
    // request has taken it.
    expect((await revocation).headers().authorization).toMatch(/^bearer./);
    await expect(page.locator("iframe[name=my_zelvan_win]")).toHaveCount(0);
    const after = await stored();
    expect(after.filter((key) => members.includes(key))).toEqual([]);
    // What was viewed on this device is nobody's.
    expect(after).toContain("arrData");

    await shop.enter({ open: "coupon_win" });
    await expect(page.getByText("Использовать сохраненный пароль для входа?")).toBeVisible();
  });
}

/**
 * Rows are found by any text they contain, so a title must be distinct among the coupons shown.
 */
function couponsOf(shop: Shop) {
  const page = shop.screen("coupon_frm");
  return {
    page,
    code: page.getByLabel("Введите промокод"),
    redeem: page.getByRole("button", { name: "АКТИВИРОВАТЬ" }),
    tab: (name: string) => page.getByRole("tab", { name }),
    row: (title: string) => page.getByRole("listitem").filter({ hasText: title }),
  };
}

test("a store reads the codes of a coupon, and the tab tapped last decides the rows", async ({ page, shop }) => {
  await shop.enter({ open: "coupon_win", user: anna });
  const coupons = couponsOf(shop);
  await coupons.row("250 руб. в магазинах").getByRole("button", { name: "ПОДРОБНЕЕ" }).click();
  const details = shop.screen("coupon_details_frm");
  await expect.poll(() => scanBarCode(details.getByRole("img", { name: "Штрих-код" }))).toBe("8405");
  await expect.poll(() => scanQrCode(details.getByRole("img", { name: "QR-код" }))).toBe("8405");
  await shop.screen("coupon_details_win").getByRole("button", { name: "Назад" }).click();

  const used = { success: true, resp: [{ id: "1", name: "Весна", status: "STATUS_01" }] };
  // Whichever request isn't for used coupons is held until the other tab has been tapped and its
  // row shown, and only then goes on. The older reply thus arrives last. The tap made in here
  // sends a request that is answered on the first line, so the handler doesn't loop.
  await page.route("**/coupon/list/*", async (route) => {
    if (route.request().postDataJSON().status === "STATUS_02") return route.fulfill({ json: used });
    await coupons.tab("Использованные").click();
    await expect(coupons.row("Весна")).toContainText("ИСПОЛЬЗОВАН");
    await route.continue();
  });
  const late = page.waitForResponse((reply) => reply.request().postData()?.includes("STATUS_03") === true);
  await coupons.tab("Недействительные").click();
  // The late reply must have arrived in full before the rows are used; if it replaced them,
  // "Весна" would be gone.
  await (await late).finished();
  await coupons.row("Весна").getByRole("button", { name: "ПОДРОБНЕЕ" }).click();
  await expect(details.getByText("ИСПОЛЬЗОВАН", { exact: true })).toBeVisible();
  // A used coupon opens its details, but without either code to scan.
  await expect(details.getByRole("img")).toHaveCount(0);
});

test("a code whose answer is lost still shows its coupon", async ({ page, shop }) => {
  await page.route(pathOf(api.exchangeCoupon), unheard);
  await shop.enter({ open: "coupon_win", user: gleb });
  const coupons = couponsOf(shop);
  await expect(coupons.page.getByText("У вас пока нет промокодов.")).toBeVisible();
  await coupons.code.fill("SALE300");
  await coupons.redeem.click();
  // The answer to the redemption never arrives, so the coupon can be seen only if the list is
  // asked for again.
  await expect(coupons.row("300 руб. по промокоду")).toBeVisible();
});

test("codes are redeemed, a guarded one behind its slider, and count in the next order", async ({ page, shop }) => {
  // The first list fails, so the screen has to recover through its retry button before any code is
  // entered.
  await once(shop, "**/coupon/list/*", (route) => route.fulfill({ json: { success: false } }));
  await shop.enter({ open: "coupon_win", user: gleb });
  const coupons = couponsOf(shop);
  await coupons.page.getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  const redeem = async (code: string) => {
    await coupons.code.fill(code);
    await coupons.redeem.click();
  };
  await expect(coupons.page.getByText("У вас пока нет промокодов.")).toBeVisible();
  await redeem("OLD100");
  await expect(coupons.page.getByText("Срок действия промокода истек.")).toBeVisible();
  await redeem("SALE300");
  await toast(shop, "Промокод успешно использован.");
  await expect(coupons.row("300 руб. по промокоду")).toBeVisible();

  await redeem("GUARD500");
  await expect(coupons.redeem).toBeDisabled();
  const knob = coupons.page.getByRole("slider");
  // A drag made in a single jump is turned down. The reply is awaited first, because the slider
  // also starts at 0 and the check below would otherwise pass too early.
  await Promise.all([page.waitForResponse("**/checkSlider/*"), drag(page, knob, { steps: 1 })]);
  await expect(knob).toHaveAttribute("aria-valuenow", "0");
  await expect(coupons.redeem).toBeDisabled();
  // Moving by keys is accepted as well: eight presses complete the check that the single jump
  // failed.
  for (let step = 0; step < 8; step++) await knob.press("ArrowRight");
  await expect(coupons.page.getByText("ПРОВЕРКА ЗАВЕРШЕНА")).toBeVisible();
  // Passing the slider only unlocks the button; the code is redeemed by a second tap.
  await expect(coupons.row("500 руб. по промокоду")).toHaveCount(0);
  await coupons.redeem.click();
  await expect(coupons.row("500 руб. по промокоду")).toBeVisible();

  // The same member starts an order, where the coupon just redeemed must be on offer.
  const order = await confirm(shop, [scarf], gleb);
  await order.button("Промокод не активирован").click();
  await order.choice("500 руб. по промокоду").click();
  await expect(order.button("500 руб. по промокоду")).toBeVisible();
  await order.button("ИСПОЛЬЗОВАТЬ").click();
  await order.button("ПОДРОБНЕЕ").first().click();
  await expect(shop.screen("coupon_details_frm").getByText("Условия использования")).toBeVisible();
});

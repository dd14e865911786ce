/** The session, with hosts that sign her in and out in ways of their own, and a system that throws pages away. */
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import { isFavorite, toFormalOrder, updateAGood, uploadImgs } from "../widget/script/backend/endpoints";
import { chooseCarrier, confirm, ordersOf, scarf } from "./steps/confirmation";
import { button, goBack, signInAs } from "./steps/customer";
import { tellPages, watchDevice } from "./steps/host";
import { holdFirst, once, pathOf, sentTo, sessionOver } from "./steps/network";
import { listOf, pickPhotos } from "./steps/orders";
import { anna, boris, expect, type Shop, test } from "./steps/road";
import { endableSession, lose, openOver } from "./steps/session";
import { heartOf, tileOf } from "./steps/tiles";

/**
 * Leaves the sign-in request unanswered in both spellings, so a test decides for itself when a
 * session arrives and through which message. The recorded `requestLogin` calls show how often the
 * pages asked.
 */
const silentHost = { unanswered: ["requestLogin", "RequestLogin"] };

/**
 * Has the panel issue a token for the phone and adds the `env` that goes with it. The result fits
 * `LoginSuccess` as it is; a window's launch takes the same token under the name `ecid`.
 */
const sessionOf = async (shop: Shop, phone: string) => {
  const { ectoken } = await shop.panel("token", { phone });
  return { ectoken, env: "idc" };
};

/**
 * Gives only a locator and waits for nothing, so the caller must assert on it. The frame is a
 * parameter because lists, coupons and addresses show the same words.
 */
const signedOut = (shop: Shop, frame: string) => shop.screen(frame).getByText("Войдите, чтобы продолжить");

test.describe("a list that waits for a sign-in goes on with the token", () => {
  const list = "my_order_form_frm";
  // One entry makes one test, and its key completes the title of the group. A function here starts
  // with the list already waiting, and must end with Anna's session delivered and the list on top.
  const ways: Record<string, (shop: Shop) => Promise<void>> = {
    "that comes after she has left the app to read the code": async (shop) => {
      // Coming back to the app brings no session with it. The prompt has to appear first, or the
      // token would arrive before the state that this case is about.
      await tellPages(shop, list, "onResume");
      await expect(signedOut(shop, list)).toBeVisible();
      await tellPages(shop, list, "LoginSuccess", await sessionOf(shop, anna));
    },
    "that comes after the sign-in has closed": async (shop) => {
      // Opening and closing a window over the list stands for a sign-in that ended without a
      // result. The list must show the prompt on return and still accept the token that comes
      // later.
      await openOver(shop, "guide_win", { type: 1, url: "" });
      await goBack(shop, "guide_win");
      await expect(signedOut(shop, list)).toBeVisible();
      await tellPages(shop, list, "LoginSuccess", await sessionOf(shop, anna));
    },
    "of another answer": async (shop) => tellPages(shop, list, "ECIdSuccess", await sessionOf(shop, anna)),
    "of a window that the host opens": async (shop) => {
      // No message goes to the list here. The token travels as `ecid` in the launch of another
      // window, and the list beneath has to be going on with it once that window closes.
      const { ectoken, env } = await sessionOf(shop, anna);
      await openOver(shop, "search_result_win", { ecid: ectoken, env });
      await goBack(shop, "search_result_win");
    },
  };
  for (const [name, signIn] of Object.entries(ways)) {
    test(name, async ({ shop }) => {
      const asked = await watchDevice(shop, silentHost);
      await shop.enter({ open: "my_order_form_win" });
      // Waits until the list has asked. A token sent earlier could be there before the first
      // request was refused, and the test would pass without any waiting list.
      await expect.poll(() => asked("requestLogin").length).toBe(1);
      await signIn(shop);
      await expect(listOf(shop).cards).toHaveCount(10);
    });
  }
});

test("a host that has only the refused token is not asked for ever, and its next one counts", async ({ shop }) => {
  const asked = await watchDevice(shop, { insistsOn: "expired", unanswered: ["RequestLogin"] });
  await shop.enter({ open: "guide_win" });
  // Recording starts before the list opens, so its first queries are counted too. The array keeps
  // filling and is read only after the tap on the button.
  const sent = sentTo(shop, "queryForUserOrders");
  await openOver(shop, "my_order_form_win", { ecid: "expired", env: "idc" });
  const list = listOf(shop);
  await expect(signedOut(shop, "my_order_form_frm")).toBeVisible();
  await button(list.page, "ВОЙТИ").click();
  await expect(signedOut(shop, "my_order_form_frm")).toBeVisible();
  // Sets a ceiling and no exact count, for the order queries as for the sign-in requests: 2 and 4
  // pass, 2 and 5 fail. A page that answers each refusal with a new attempt would soon run past
  // it.
  expect([sent.length, asked("requestLogin").length].every((times) => times <= 4)).toBe(true);
  // The refusals before must not have made the page deaf: the same frame gets a good token and has
  // to load its ten orders.
  await tellPages(shop, "my_order_form_frm", "LoginSuccess", await sessionOf(shop, anna));
  await expect(list.cards).toHaveCount(10);
});

test("a host whose every new token is refused is soon left alone, and each page shows the way in", async ({ shop }) => {
  const asked = await watchDevice(shop, { insistsOn: "expired", renews: true, unanswered: ["RequestLogin"] });
  await shop.enter({ open: "guide_win" });
  const windows = ["my_order_form", "coupon", "address_book"];
  // The three windows start with different tokens, such as `expired coupon`, so a page can't
  // recognise the next one as a token that was refused before.
  for (const name of windows) await openOver(shop, `${name}_win`, { ecid: `expired ${name}`, env: "idc" });
  // The window opened last lies on top, so the check runs backwards: address book, coupons,
  // orders. Closing one uncovers the next, which must show the prompt too.
  for (const name of windows.toReversed()) {
    await expect(signedOut(shop, `${name}_frm`)).toBeVisible();
    await goBack(shop, `${name}_win`);
  }
  // Three windows were opened, so fewer than four requests means one for each on average. If the
  // limit held only within a page, the sum could grow with the windows.
  expect(asked("requestLogin").length).toBeLessThan(4);
});

test("one passing refusal doesn't keep her from ordering, though the host has only this token", async ({ shop }) => {
  const asked = await watchDevice(shop, silentHost);
  // Starts listening before the checkout opens and is awaited much later. The dot in the pattern
  // demands at least one character after `bearer`, so a request without a token doesn't count.
  const token = shop.page.waitForRequest((request) => /^bearer./.test(request.headers().authorization ?? ""));
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  // Set only when the carrier is chosen, so the refusal meets the placing of the order and none of
  // the steps that lead to it.
  await once(shop, pathOf(toFormalOrder), sessionOver);
  await place.click();
  await expect.poll(() => asked("requestLogin").length).toBe(1);
  // Cuts the prefix off, `bearerabc` giving `abc`, and hands the very same token back. A page that
  // remembered it as refused for good would leave her stuck here.
  const ectoken = (await token).headers().authorization?.replace("bearer", "");
  await tellPages(shop, "order_details_ems_frm", "LoginSuccess", { ectoken, env: "idc" });
  await expect(shop.page.getByRole("dialog", { name: "Оплата заказа" })).toBeVisible();
  // The placing was sent, refused and sent again; exactly one order may come of it.
  expect(await ordersOf(shop)).toHaveLength(1);
});

test("a photo of a return that meets an ended session goes out again with the next token", async ({ shop }) => {
  const asked = await watchDevice(shop, silentHost);
  const line = { detailId: annasLine(8, 0), orderNum: annasOrder(8), distribution: "EXPRESS" };
  await shop.enter({ open: "after_sales_win", user: anna, ...line });
  const form = shop.screen("after_sales_frm");
  await button(form, "Добавить фото").click();
  await pickPhotos(shop, 1);
  // The refusal waits until the photo is picked, so it hits the upload itself. Nobody taps the
  // button a second time: the page has to keep the photo and send it again on its own.
  await once(shop, pathOf(uploadImgs), sessionOver);
  await button(form, "Загрузить изображение").click();
  await expect.poll(() => asked("requestLogin").length).toBe(1);
  await tellPages(shop, "after_sales_frm", "LoginSuccess", await sessionOf(shop, anna));
  await expect(form.getByRole("img", { name: "Фото 1 загружено" })).toBeVisible();
});

test("the newest quantity holds, though the session ended at the one before and the token is slow", async ({
  shop,
}) => {
  const endSession = endableSession(shop);
  await watchDevice(shop, silentHost);
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const cart = shop.screen("shopping_cart_frm");
  const quantity = cart.getByLabel("Количество").first();
  // The button is enabled once the cart has loaded with a valid session. Ending the session
  // earlier would test the loading and not the change of quantity.
  await expect(button(cart, "ПРОДОЛЖИТЬ")).toBeEnabled();
  await endSession();
  const sent = sentTo(shop, updateAGood.path);
  await button(cart, "Больше").first().click();
  await button(cart, "Больше").first().click();
  // The second goes out once the first has waited in vain.
  await expect.poll(() => sent.length).toBe(2);
  await tellPages(shop, "shopping_cart_frm", "LoginSuccess", await sessionOf(shop, anna));
  // Two taps made two requests, both without success. The token may bring just one more, with the
  // newest quantity; repeating both could let the older value arrive last.
  await expect.poll(() => sent.length).toBe(3);
  // A late answer could still put an older quantity into the field, so the network has to be quiet
  // before the last checks.
  await shop.page.waitForLoadState("networkidle");
  expect(sent.at(-1)?.quantity).toBe("3");
  await expect(quantity).toHaveValue("3");
});

test("a listing keeps the search of a visitor who left the sign-in and comes back with one", async ({ shop }) => {
  await shop.enter({});
  await button(shop.home, "Женщинам").click();
  const listing = shop.screen("list_of_goods_frm");
  // A visitor's tap on a heart opens the sign-in, which she then leaves. The search comes after
  // that, so it is state that only this listing holds.
  await heartOf(listing.getByRole("article").first()).click();
  await button(shop.screen("login_win"), "Отменить").click();
  const search = listing.getByRole("searchbox");
  await search.fill("платье");
  await search.press("Enter");
  await openOver(shop, "collection_win");
  await signInAs(shop, anna);
  await goBack(shop, "collection_win");
  // The pressed heart shows that the listing has learned of the new customer; the search text
  // shows that it did so without starting afresh.
  await expect(heartOf(tileOf(listing, "100101"))).toHaveAttribute("aria-pressed", "true");
  await expect(search).toHaveValue("платье");
});

test("a product's heart is hers again, though she left the sign-in at first", async ({ shop }) => {
  // Anna enters signed in, and this one refusal of the heart's query is what brings up the sign-in
  // that she cancels.
  await once(shop, pathOf(isFavorite), sessionOver);
  await shop.enter({ open: "commodity_details_win", key1: "M100101", user: anna });
  await button(shop.screen("login_win"), "Отменить").click();
  await openOver(shop, "collection_win");
  await signInAs(shop, anna);
  await goBack(shop, "collection_win");
  const gallery = shop.screen("commodity_details_frm").locator(".gallery");
  await expect(heartOf(gallery)).toHaveAttribute("aria-pressed", "true");
});

test("after a sign-out the page beneath shows the way in, and opens no sign-in by itself", async ({ shop }) => {
  // This host only closes the member centre.
  const asked = await watchDevice(shop, { unanswered: ["TdPageEnd"] });
  await shop.enter({ open: "shopping_cart_win", user: anna, system: "android" });
  const cart = shop.screen("shopping_cart_frm");
  await cart.locator(".tab-bar button").last().click();
  await button(shop.screen("my_zelvan_frm"), "ВЫЙТИ").click();
  await expect(cart.getByText("Войдите, чтобы увидеть свою корзину.")).toBeVisible();
  // Read once, without waiting, so it has to follow the prompt: before the page has noticed the
  // sign-out, an empty list would prove nothing.
  expect(asked("requestLogin")).toEqual([]);
  await button(cart, "ВОЙТИ").click();
  await signInAs(shop, anna);
  await expect(button(cart, "ПРОДОЛЖИТЬ")).toBeEnabled();
});

test("an order list that is opened for nobody shows none of the last customer's orders", async ({ shop }) => {
  const asked = await watchDevice(shop, silentHost);
  await shop.enter({ open: "my_order_form_win", user: anna });
  await expect(listOf(shop).cards).toHaveCount(10);
  await openOver(shop, "my_order_form_win", { ecid: "", env: "idc" });
  await expect.poll(() => asked("requestLogin").length).toBeGreaterThan(0);
  const lists = await shop.page.locator("iframe[name=my_order_form_frm]").count();
  // Both windows must exist before the loop, since a count of 0 would also pass for a frame that
  // isn't there. They share a name and are told apart by position.
  expect(lists).toBe(2);
  for (const at of [0, 1]) {
    const list = shop.page.frameLocator("iframe[name=my_order_form_frm]").nth(at);
    // Counts visible cards only, so cards that are still in the page but hidden are allowed.
    await expect(list.getByRole("article").filter({ visible: true })).toHaveCount(0);
  }
});

test("a sign-out on the host's screens empties every window, and asks for no sign-in beneath", async ({ shop }) => {
  const asked = await watchDevice(shop, silentHost);
  await shop.enter({ open: "my_order_form_win", user: anna });
  await listOf(shop).cards.first().getByRole("button").first().click();
  // One opened order gives two frames whose names begin like this, hence the count of 2 for a
  // single tap.
  const details = shop.page.locator("iframe[name^=my_order_details]");
  await expect(details).toHaveCount(2);
  await openOver(shop, "search_result_win", {});
  await expect(shop.screen("search_result_frm").locator("body")).toBeVisible();

  // A `LoginSuccess` without a token is how the host tells of the sign-out.
  await tellPages(shop, "search_result_frm", "LoginSuccess", { env: "idc" });
  await expect(details).toHaveCount(0);
  const beneath = shop.page.frameLocator("iframe[name=my_order_form_frm]");
  await expect(beneath.locator("html.content-hidden")).toHaveCount(1);
  // While covered, the list hides its content and keeps quiet. Only the way back, two lines on,
  // makes it ask, and then once.
  expect(asked("requestLogin")).toEqual([]);
  await goBack(shop, "search_result_win");
  await expect.poll(() => asked("requestLogin").length).toBe(1);
  await expect(beneath.locator("article")).toHaveCount(0);
});

test.describe("when the system has thrown a covered page away", () => {
  test("the next customer doesn't get the session of its launch", async ({ shop }) => {
    await watchDevice(shop, silentHost);
    await shop.enter({ open: "my_order_form_win", user: anna });
    await expect(listOf(shop).cards).toHaveCount(10);
    const { ectoken, env } = await sessionOf(shop, boris);
    await openOver(shop, "search_result_win", { ecid: ectoken, env });
    // The list is covered, so the text is counted and not expected to be visible. Waiting for it
    // makes sure that Boris has replaced Anna before the page is thrown away.
    await expect(shop.page.frameLocator("iframe[name=my_order_form_frm]").getByText("нет заказов")).toHaveCount(1);
    // The reloaded page starts again from a launch that carried Anna's session. It must show
    // Boris's empty list and not her ten orders.
    await lose(shop, "my_order_form_win");
    await goBack(shop, "search_result_win");
    await expect(listOf(shop).page.getByText("У вас пока нет заказов.")).toBeVisible();
  });

  test("a return that she had begun closes for the next customer, and stays for her", async ({ shop }) => {
    const form = { detailId: annasLine(8, 0), orderNum: annasOrder(8), distribution: "EXPRESS" };
    await shop.enter({ open: "guide_win", user: anna });
    // `windows` is the number of return windows expected at the end, and also decides whether the
    // form is checked and closed. With Anna's 1 that closing is needed, so that the second round
    // starts from the guide again.
    for (const [phone, windows] of [
      [anna, 1],
      [boris, 0],
    ] as const) {
      await tellPages(shop, "guide_win", "LoginSuccess", await sessionOf(shop, anna));
      await openOver(shop, "after_sales_win", form);
      await expect(shop.screen("after_sales_frm").getByText("Причина возврата")).toBeVisible();
      await openOver(shop, "search_result_win", {});
      // The form is lost while covered, and the sign-in comes before it is back. It can therefore
      // learn of the customer only when it loads again.
      await lose(shop, "after_sales_win");
      await tellPages(shop, "search_result_win", "LoginSuccess", await sessionOf(shop, phone));
      await goBack(shop, "search_result_win");
      await expect(shop.page.locator("iframe[name=after_sales_win]")).toHaveCount(windows);
      if (windows) {
        await expect(shop.screen("after_sales_frm").getByText("Причина возврата")).toBeVisible();
        await goBack(shop, "after_sales_win");
      }
    }
  });

  test("another window asks whose the new token is", async ({ shop }) => {
    await shop.enter({ open: "guide_win", user: anna });
    await openOver(shop, "my_order_form_win");
    await expect(listOf(shop).cards).toHaveCount(10);
    // The test drops the result and doesn't let the held request go itself. The content can then
    // come back through a further request, which another window has to make.
    holdFirst(shop, "**/auth/user/*");
    await tellPages(shop, "my_order_form_frm", "LoginSuccess", await sessionOf(shop, anna));
    // The content must be hidden while the owner of the token is unknown, even though it turns out
    // to be Anna again. Checking only the end would miss that.
    await expect(listOf(shop).page.locator("html.content-hidden")).toHaveCount(1);
    await expect(listOf(shop).page.locator("html.content-hidden")).toHaveCount(0);
    await expect(listOf(shop).cards).toHaveCount(10);
  });
});

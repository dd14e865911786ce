/*
 * Checks what the screens stand on: fonts, opening by name, framed web pages, notices, sign-in and
 * a lost connection. A test that needs a bad reply lays it over the network before it enters the
 * shop, because requests go out as soon as a screen loads. The tests for the count and for the
 * sign-in wait for the reply or the message before they check that something is absent, since that
 * would hold on an unfinished page too. widthInLetters serves both font tests, as the text in the
 * page is the same whether its glyphs were found or not.
 */
import type { Locator } from "@playwright/test";
import { once } from "./steps/network";
import { anna, expect, test } from "./steps/road";

/** A Chinese letter is as wide as it is high; the box that stands for one the machine doesn't have is narrower. */
const widthInLetters = (place: Locator) =>
  place.evaluate((element) => {
    // A range measures the text itself, while the element's own box may be wider. Four letters of
    // 16 pixels give 64 / 16 = 4.
    const text = document.createRange();
    text.selectNodeContents(element);
    return text.getBoundingClientRect().width / Number.parseFloat(getComputedStyle(element).fontSize);
  });

test("the start page has its letters on any machine, opens a screen by name and takes a date", async ({ shop }) => {
  await shop.enter({ open: "index", user: anna });
  const home = shop.screen("test");
  // Four letters should be 4 wide; 3.9 leaves room for rounding. The width is polled because the
  // font may arrive after the text.
  await expect.poll(() => widthInLetters(home.getByText("我的订单"))).toBeGreaterThan(3.9);

  await home.getByPlaceholder("起始时间").click();
  // A date input takes year, month and day in this form whatever the language; the page then shows
  // 05.03.2019.
  await shop.page.locator("input[type=date]").fill("2019-03-05");
  await shop.page.getByRole("button", { name: "确定" }).click();
  await expect(home.getByPlaceholder("起始时间")).toHaveValue("05.03.2019");

  await home.getByRole("button", { name: "购物车" }).click();
  await expect(shop.screen("shopping_cart_frm").getByRole("heading", { name: /КОРЗИНА/ })).toBeVisible();
});

test("a page that is opened again has its letters again", async ({ page, shop }) => {
  // Late ones: boxes stand in their place before.
  await page.route("**/*.woff2", (route) => void setTimeout(() => route.continue().catch(() => {}), 300));
  // Entered six times, as a font that comes late may be right on one opening and missing on the
  // next.
  for (let times = 0; times < 6; times++) {
    await shop.enter({ open: "draw_win", user: anna });
    const title = shop.screen("draw_win").getByText("抽奖");
    await expect.poll(() => widthInLetters(title)).toBeGreaterThan(1.9);
  }
});

test("a country is found by its letter, and choosing it leaves the list", async ({ shop }) => {
  // The file is lost at first, then it comes without a country.
  await once(shop, /country-code/, (route) => route.fulfill({ json: [{}] }));
  // Of two routes for the same address the one registered last acts first, so this loss comes
  // before the empty list registered above it.
  await once(shop, /country-code/, (route) => route.abort());
  await shop.enter({ open: "international_win" });
  const countries = shop.screen("international_frm");
  const again = countries.getByRole("button", { name: "ПОВТОРИТЬ" });
  // The wait starts together with the tap so that the reply can't slip by. It brings the useless
  // list, and the button is needed once more.
  await Promise.all([shop.page.waitForResponse(/country-code/), again.click()]);
  await again.click();
  const last = countries.getByRole("heading").last();
  // Without this the check after the tap would prove nothing: the heading might have been in view
  // from the start.
  await expect(last).not.toBeInViewport();
  await countries.getByRole("navigation").getByRole("button").last().click();
  await expect(last).toBeInViewport();
  await countries.getByRole("button", { name: "+7" }).first().click();
  await expect(shop.home).toBeVisible();
});

test("a guide shows a page of the web shop below our header", async ({ shop }) => {
  // As on iOS 16.
  await shop.page.addInitScript(() => Reflect.deleteProperty(URL, "canParse"));
  // The page loads here, after the script that takes canParse away was registered, so its code
  // finds URL without that method from the first line on.
  await shop.enter({ open: "guide_win", type: "3", url: "/home/pickup-guide", title: "Самовывоз" });
  await expect(shop.screen("guide_win").getByRole("heading", { name: "Самовывоз" })).toBeVisible();
  await expect(shop.screen("guide").getByText("/home/pickup-guide")).toBeVisible();
});

test("a guide shows the retailer's own hosts, and says so when it can't show a page", async ({ shop }) => {
  // The host is answered from here, so the test doesn't depend on a network.
  await shop.page.route("https://help.shop.example/**", (route) =>
    route.fulfill({ contentType: "text/html", body: "Answers" }),
  );
  await shop.enter({ open: "guide_win", type: "8", url: "https://help.shop.example/faq" });
  await expect(shop.screen("faq").getByText("Answers")).toBeVisible();

  await shop.enter({ open: "guide_win", type: "5", url: "https://elsewhere.example/parcel" });
  // An address on another host is not shown in the frame; the guide offers this button, which
  // opens it above the shop.
  await shop.screen("guide_win").getByRole("button", { name: "ОТКРЫТЬ В БРАУЗЕРЕ" }).click();
  await expect(shop.page.getByText("https://elsewhere.example/parcel")).toBeVisible();
});

test("a link in a notice opens above our page, which stays", async ({ shop }) => {
  // The text is markup: a web link, an image whose error handler would call close(), and a
  // telephone link. The steps below need the page to be still there.
  const saleText =
    'Доставка задержится. <a href="https://shop.example/why">Почему?</a><img src="" onerror="close()"> <a href="tel:88000000000">Позвонить</a>';
  const json = { saleTextSwitch: "Y", saleText, promptTitle: "<b>Внимание</b>" };
  await shop.page.route(/big_promotion_switch/, (route) => route.fulfill({ json }));
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const cart = shop.screen("shopping_cart_frm");
  await cart.getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();
  await cart.getByRole("link", { name: "Почему?" }).click();
  await expect(shop.page.getByText("https://shop.example/why")).toBeVisible();
  await shop.page.goBack();
  // The exact name is the title without its tags, so the b element has not ended up as text.
  // Finding the dialog also shows that the notice outlived the trip to the link.
  const notice = cart.getByRole("dialog", { name: "Внимание", exact: true });
  // The system's dialler is not to be had here: the tap is held up just before it.
  const dials = await notice.getByRole("link", { name: "Позвонить" }).evaluate((link: HTMLElement) => {
    let reached = false;
    // Listening on the window, in the bubbling phase, puts this behind the handlers on the link
    // and the elements around it, so defaultPrevented tells whether one of them stopped the tap.
    addEventListener(
      "click",
      (tap) => {
        reached = !tap.defaultPrevented;
        tap.preventDefault();
      },
      { once: true },
    );
    // A click made by script runs its listeners before it returns, so reached is settled by the
    // next line.
    link.click();
    return reached;
  });
  expect(dials).toBe(true);
  await notice.getByRole("button", { name: "OK" }).click();
  await expect(cart.getByRole("button", { name: "ПРОДОЛЖИТЬ" })).toBeEnabled();
});

test("a count that is no number is none", async ({ shop }) => {
  // A whole HTML page in place of the number, with status 200, as a proxy might send.
  await shop.page.route(/getCartCount/, (route) => route.fulfill({ body: "<!doctype html><title>Proxy</title>" }));
  const counted = shop.page.waitForResponse(/getCartCount/);
  await shop.enter({ open: "shopping_cart_win", user: anna });
  // Before the reply is in, the heading couldn't contain its text anyway, and the last check would
  // pass for nothing.
  await counted;
  const cart = shop.screen("shopping_cart_frm");
  await expect(cart.getByRole("button", { name: "ПРОДОЛЖИТЬ" })).toBeEnabled();
  await expect(cart.getByRole("heading", { name: /КОРЗИНА/ })).not.toContainText("doctype");
});

test("only status 200 signs in, however good the rest of the reply looks", async ({ shop }) => {
  // The sign-in is really carried out and its body and headers are kept; only the status becomes
  // 202.
  await shop.page.route("**/api/member/login", async (route) =>
    route.fulfill({ response: await route.fetch(), status: 202 }),
  );
  await shop.enter({ open: "login_win" });
  const form = shop.screen("login_frm");
  await form.getByLabel("Номер телефона").fill(anna);
  await form.getByLabel("Пароль", { exact: true }).fill("secret1");
  await form.getByRole("button", { name: "ВОЙТИ", exact: true }).click();
  // The message marks the end of the attempt, so the missing token below isn't just one that is
  // yet to be stored.
  await expect(form.getByRole("alert")).toBeVisible();
  expect(await shop.page.evaluate(() => localStorage.getItem("shared ectoken"))).toBeNull();
});

test("a lost connection and an ended session leave the page usable", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const cart = shop.screen("shopping_cart_frm");
  const more = cart.getByRole("button", { name: "Больше" }).first();
  await expect(more).toBeVisible();

  await shop.page.context().setOffline(true);
  await more.click();
  // Exactly one message for the failed tap, not one for each request that may have failed.
  await expect(shop.page.getByText("Ошибка запроса")).toHaveCount(1);
  // Nobody can tell whether the quantity was stored.
  const again = cart.getByRole("button", { name: "ПОВТОРИТЬ" });
  await expect(again).toBeVisible();
  // The connection must be back before the retry, which reads the cart again.
  await shop.page.context().setOffline(false);
  await again.click();
  await expect(more).toBeVisible();

  // The token is replaced under a page that is already loaded, so it is the next request that
  // finds the session over. Stored as JSON, the word keeps its quotation marks.
  await shop.page.evaluate(() => localStorage.setItem("shared ectoken", JSON.stringify("damaged")));
  await more.click();
  await expect(shop.screen("login_frm").getByRole("button", { name: "ВОЙТИ", exact: true })).toBeVisible();
  await shop.screen("login_win").getByRole("button", { name: "Отменить" }).click();
  // Turning the sign-in down leaves the customer in the cart, which now offers a way to sign in
  // itself.
  await expect(cart.getByRole("button", { name: "ВОЙТИ" })).toBeVisible();
});

/*
 * Plays through signing in with a phone number and password: from a tap that needs a customer,
 * from a cart that finds no session, and from the sign-in page itself. `fillIn` submits the form
 * and returns without waiting for the outcome, so a test goes on with the dialog it expects:
 * saving the pair after a success, another try after a failure. The last test collects what the
 * browser logs, shows and stores, and searches it for the secrets.
 */
import { answer } from "./steps/customer";
import { anna, expect, type Shop, test } from "./steps/road";

/**
 * The password that the demo accepts for Anna. The last test searches for this same value, so it
 * should stay a text that can't turn up by chance.
 */
const password = "secret1";

/** The sign-in page, as far as customers use it. */
function signIn(shop: Shop) {
  // Locators look for their elements only when used, so this may be called before the page has
  // opened.
  const page = shop.screen("login_frm");
  return {
    phone: page.getByLabel("Номер телефона"),
    password: page.getByLabel("Пароль", { exact: true }),
    submit: page.getByRole("button", { name: "ВОЙТИ", exact: true }),
    page,
  };
}

/**
 * Types the number key by key with a leading 8, which the field drops. Enter leads to the password
 * and, pressed there, submits; the check of the focus between them keeps the password from being
 * typed too early.
 */
async function fillIn(shop: Shop, secret = password): Promise<void> {
  const form = signIn(shop);
  await form.phone.pressSequentially(`8${anna}`);
  await form.phone.press("Enter");
  await expect(form.password).toBeFocused();
  await form.password.fill(secret);
  await form.password.press("Enter");
}

/** The scarf with all its choices made; only the cart is missing. */
async function chooseScarf(shop: Shop) {
  // Enters without a user, so the tap on `buy` is the first step that needs one.
  await shop.enter({ open: "commodity_details_win", key1: "M100102" });
  const page = shop.screen("commodity_details_frm");
  await page.getByRole("button", { name: "Горчичный" }).click();
  await page.getByRole("radio", { name: "Доставка" }).click();
  return { page, buy: page.getByRole("button", { name: "В КОРЗИНУ" }) };
}

test("a tap that needs the customer leads through the sign-in back to the same screen", async ({ shop }) => {
  const scarf = await chooseScarf(shop);
  await scarf.buy.click();
  await fillIn(shop);
  await answer(shop, "Да");

  // The colour chosen before the sign-in must still be pressed, which a freshly loaded product
  // page would not show. The cart is then tapped again by hand.
  await expect(scarf.page.getByRole("button", { name: "Горчичный" })).toHaveAttribute("aria-pressed", "true");
  await scarf.buy.click();
  await expect(shop.page.getByRole("status").getByText("Товар добавлен в корзину")).toBeVisible();
});

test("“Отменить” leads back, and the next tap asks again", async ({ shop }) => {
  const scarf = await chooseScarf(shop);
  // The second round is the point: a sign-in that was cancelled must not count as still open and
  // swallow the next tap.
  for (const _ of ["once", "again"]) {
    await scarf.buy.click();
    await shop.screen("login_win").getByRole("button", { name: "Отменить" }).click();
    await expect(scarf.buy).toBeVisible();
  }
});

test("the phone field takes what people paste, and tells beside the field what is no number", async ({ shop }) => {
  await shop.enter({ open: "login_win" });
  const form = signIn(shop);
  await form.submit.click();
  await expect(form.page.getByText("Пожалуйста, введите номер телефона.")).toBeVisible();

  // `fill` sets the whole text at once, as pasting does. A foreign number keeps all its 12 digits
  // and gets the warning, and isn't cut down to ten that would look right.
  await form.phone.fill("+375 29 123 45 67");
  await expect(form.phone).toHaveValue("375291234567");
  await expect(form.page.getByText("Пожалуйста, введите корректный номер телефона.")).toBeVisible();

  // Eleven digits with a leading 8: the 8 goes, and the other ten are formatted. The warning has
  // to vanish without another tap.
  await form.phone.fill("8 912 345-67-89");
  await expect(form.phone).toHaveValue("(912) 345-67-89");
  await expect(form.page.getByText("Пожалуйста, введите корректный номер телефона.")).toBeHidden();
});

test("a wrong password offers another try and keeps what was typed", async ({ shop }) => {
  await shop.enter({ open: "login_win" });
  await fillIn(shop, "secret2");
  await answer(shop, "Попробовать еще");
  const form = signIn(shop);
  await expect(form.phone).toHaveValue("(912) 345-67-89");
  await form.password.fill(password);
  await form.submit.click();
  await answer(shop, "Нет");
  // The page may stay in the document for a moment, so the count is polled until the window is
  // gone.
  await expect(shop.page.locator(".window iframe[name=login_win]")).toHaveCount(0);
});

test("who presses Enter again while the answer is on its way signs in once", async ({ page, shop }) => {
  let asked = 0;
  await page.route("**/member/login", async (route) => {
    asked++;
    // The request is held here while Enter is pressed once more. A second submission would come
    // through this same handler and raise `asked` to 2.
    await page.keyboard.press("Enter");
    await route.continue();
  });
  await shop.enter({ open: "login_win" });
  await fillIn(shop);
  await answer(shop, "Нет");
  // The count is read only after the window has closed, when a second request would have had its
  // time.
  await expect(page.locator("iframe[name=login_win]")).toHaveCount(0);
  expect(asked).toBe(1);
});

test("a saved pair is offered at the next sign-in and not asked for again", async ({ shop }) => {
  await shop.enter({ open: "login_win" });
  await fillIn(shop);
  await answer(shop, "Да");

  // Ends the session but has to leave the saved pair, which the next dialog offers. The first “Да”
  // saved it, this one fills it in, and the form is submitted without typing.
  await shop.panel("reset", {});
  await shop.enter({ open: "shopping_cart_win" });
  await answer(shop, "Да");
  await signIn(shop).submit.click();
  await expect(shop.screen("shopping_cart_frm").getByText("ВЫБРАТЬ ВСЕ")).toBeVisible();
});

test("requests that fail together make one sign-in, and the page goes on after it", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  await expect(shop.screen("shopping_cart_frm").getByText("ВЫБРАТЬ ВСЕ")).toBeVisible();
  await shop.panel("reset", {});
  await shop.enter({ open: "shopping_cart_win" });

  await expect(signIn(shop).submit).toBeVisible();
  // The cart's requests fail together, and still a single sign-in window may stand there.
  await expect(shop.page.locator("iframe[name=login_win]")).toHaveCount(1);
  await fillIn(shop);
  await answer(shop, "Нет");
  await expect(shop.screen("shopping_cart_frm").getByText("ВЫБРАТЬ ВСЕ")).toBeVisible();
  await expect(shop.page.locator("iframe[name=login_win]")).toHaveCount(0);
});

test("passwords and tokens stand in no log, no address, no list of the panel and no store", async ({ page, shop }) => {
  // Both listeners are set before the first address is opened, so nothing from the start of the
  // page is missed.
  const logged: string[] = [];
  page.on("console", (message) => logged.push(message.text()));
  page.on("request", (request) => logged.push(request.url()));
  let token = "";
  page.on("response", (response) => {
    // Keeps the first token that a response carries; later responses don't replace it.
    token ||= response.headers().ec_token ?? "";
  });

  await page.setViewportSize({ width: 1300, height: 900 });
  await page.goto("/?open=login_win");
  await fillIn(shop);
  await answer(shop, "Да");
  const list = page.getByRole("list", { name: "Host requests" });
  // These two entries belong to the steps that handle the token and the password. Waiting for them
  // makes sure that the list had its chance to show a secret.
  await expect(list).toContainText("newLoginSuccess");
  await expect(list).toContainText("phonePwsd");

  // Without a token in hand the search below would say nothing about tokens.
  expect(token).not.toBe("");
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  const seen = [...logged, page.url(), await page.locator("body").innerText(), stored].join("\n");
  expect(seen).not.toContain(password);
  expect(seen).not.toContain(token);
});

/*
 * Goes through the forms that work with a code by SMS: registering, signing in by code and
 * replacing a forgotten password. Their common path is a phone number, a slider or other check,
 * the code, and for two of them a new password. `formOf` serves them all, as they share labels and
 * differ in the name of their frame. Several tests hold, break or delay a request to see what the
 * form does meanwhile, and such a route has to be set before the step that sends it.
 */
import { answer, button, toast } from "./steps/customer";
import { drag, dragByFinger, readSms } from "./steps/drag";
import { enterWithPanel } from "./steps/host";
import { holdFirst, once } from "./steps/network";
import { anna, boris, expect, type Shop, test } from "./steps/road";

/**
 * The button for the code changes its label to a count-down, so its pattern covers both texts;
 * with one of them the locator would lose the button after a tap.
 */
function formOf(shop: Shop, name: string) {
  const page = shop.screen(`${name}_frm`);
  return {
    page,
    phone: page.getByLabel("Номер телефона"),
    password: page.getByLabel("Пароль", { exact: true }),
    code: page.getByLabel("Код из СМС"),
    send: page.getByRole("button", { name: /Получить код|Повторить через/ }),
    knob: page.getByRole("slider"),
    submit: page.locator("[type=submit]"),
    tap: (text: string) => page.getByRole("button", { name: text }).click(),
  };
}

/**
 * Pass `again` only to make the two fields differ. It submits and returns at once, so the caller
 * waits for the error or the next screen.
 */
async function setPassword(shop: Shop, password: string, again = password): Promise<void> {
  const form = formOf(shop, "setPswd");
  await form.password.fill(password);
  await form.page.getByLabel("Повторите пароль").fill(again);
  await form.submit.click();
}

test("a newcomer registers where a tap needed a customer, and buys", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100102" });
  const product = shop.screen("commodity_details_frm");
  await product.getByRole("button", { name: "Горчичный" }).click();
  await product.getByRole("radio", { name: "Доставка" }).click();
  await product.getByRole("button", { name: "В КОРЗИНУ" }).click();
  await formOf(shop, "login").phone.fill(anna);
  await formOf(shop, "login").tap("Зарегистрируйтесь");

  const form = formOf(shop, "register");
  // The number isn't typed here: it came along from the sign-in form, and as it is Anna's it is
  // refused as registered.
  await form.send.click();
  await toast(shop, "Этот номер уже зарегистрирован.");
  await form.phone.fill("+7 999 111-22-33");
  // A code typed before one was sent to this number must not unlock the button.
  await form.code.fill("1234");
  await expect(form.submit).toBeDisabled();
  await form.send.click();
  // Puts spaces around the first three characters, `123456` becoming ` 123 456`, as a pasted code
  // may look. The field has to cope with them.
  await form.code.fill((await readSms(shop)).replace(/^.../, " $& "));
  await form.page.getByRole("link", { name: "Политика конфиденцильности" }).click();
  await expect(shop.page.getByText("home/privacy_policy")).toBeVisible();
  await answer(shop, "Закрыть");
  await form.page.getByRole("checkbox").uncheck();
  await expect(form.submit).toBeDisabled();
  await form.page.getByRole("checkbox").check();
  await form.submit.click();

  await setPassword(shop, "newone1", "newone12");
  await expect(shop.screen("setPswd_frm").getByText("Введенные вами пароли не совпадают")).toBeVisible();
  // Who left now would have an account and a spent code, and not be signed in.
  const registering = holdFirst(shop, "**/api/register");
  await setPassword(shop, "newone1");
  // With the request held, the way back must be hidden; only then may it go on.
  const held = await registering;
  await expect(button(shop.screen("setPswd_win"), "Назад")).toBeHidden();
  await held.continue();
  await answer(shop, "Нет");
  await product.getByRole("button", { name: "В КОРЗИНУ" }).click();
  await toast(shop, "Товар добавлен в корзину");
});

test("Boris passes a slider by finger, and three wrong codes bring another", async ({ page, shop }) => {
  await shop.enter({ open: "shopping_cart_win" });
  await formOf(shop, "login").phone.fill(boris);
  await formOf(shop, "login").tap("Войти с СМС");
  const form = formOf(shop, "login_cmc");

  // Stops short of the end, so the knob must return to 0 and the code stay locked.
  await drag(page, form.knob, { to: 200 });
  await expect(form.knob).toHaveAttribute("aria-valuenow", "0");
  await expect(form.send).toBeDisabled();
  // Listens before the drag, as the new slider could be asked for before a later wait began.
  const anew = page.waitForResponse("**/getcaptcha/init");
  // Reaches the end in a single jump, which doesn't pass: the page fetches a new slider instead.
  // The drag by finger after it does pass.
  await drag(page, form.knob, { steps: 1 });
  await anew;
  await dragByFinger(page, form.knob);
  await expect(form.page.getByText("Успешно!")).toBeVisible();
  await form.send.click();
  const code = await readSms(shop);

  for (const guess of ["1", "2", "3"]) {
    await form.code.fill(guess);
    // Waits for the answer before the next guess, so that three attempts really are counted. The
    // wait starts together with the click and can't miss a fast answer.
    await Promise.all([page.waitForResponse("**/codeLogin"), form.submit.click()]);
  }
  await expect(form.page.getByText("Сдвиньте вправо")).toBeVisible();
  await expect(form.code).toHaveValue("");
  await form.submit.click();
  await expect(form.page.getByText("Пожалуйста, введите код из СМС")).toBeVisible();

  // The right code signs nobody in while a slider is due.
  await form.code.fill(code);
  // The right code is refused too, emptied from the field, and a fresh slider is fetched. The same
  // code still works once that slider is passed, as the last lines show.
  await Promise.all([page.waitForResponse("**/getcaptcha/init"), form.submit.click()]);
  await expect(form.code).toHaveValue("");
  await drag(page, form.knob);
  await expect(form.page.getByText("Успешно!")).toBeVisible();
  await form.code.fill(code);
  await form.submit.click();
  await expect(shop.screen("shopping_cart_frm").getByText("ВЫБРАТЬ ВСЕ")).toBeVisible();
});

test("who forgot the password sets a new one and signs in with it; no secret is shown", async ({ page, shop }) => {
  const seen: string[] = [];
  page.on("console", (message) => seen.push(message.text()));
  page.on("request", (request) => seen.push(request.url()));
  const requests = await enterWithPanel(shop, "open=login_win&system=android");
  const login = formOf(shop, "login");
  await login.phone.fill(anna);
  await login.password.fill("forgotten");
  await login.submit.click();
  await answer(shop, "Восстановить пароль");

  const form = formOf(shop, "forgetpswd");
  // The phone number has come along from the sign-in form, so the code can be asked for at once.
  await form.send.click();
  const code = await readSms(shop);
  await form.code.fill(code);
  await form.submit.click();
  await setPassword(shop, "another2");
  await toast(shop, "Пароль изменен.");
  await login.password.fill("another2");
  // A new password alone signs nobody in; the message to the host may appear only after the form
  // is submitted.
  await expect(requests).not.toContainText("newLoginSuccess");
  await login.submit.click();
  await answer(shop, "Да");
  await expect(requests).toContainText("newLoginSuccess");

  seen.push(await requests.innerText(), await page.evaluate(() => JSON.stringify(localStorage)));
  // The word boundaries keep a code from being found inside a longer number: 4567 in 34567890
  // doesn't count.
  expect(seen.join("\n")).not.toMatch(new RegExp(`another2|\\b${code}\\b`));
});

test("a lost check can be repeated, one SMS goes out, and the count-down survives a sleep", async ({ page, shop }) => {
  const asked: string[] = [];
  page.on("request", (request) => request.url().includes("ru_cms_api") && asked.push(request.postData() ?? ""));
  // The clock must be replaced before the page loads, or its count-down would run on real time.
  await page.clock.install();
  await once(shop, "**/getcaptcha/init", (route) => route.abort());
  await shop.enter({ open: "login_cmc_win" });
  const form = formOf(shop, "login_cmc");
  await form.phone.pressSequentially(`8${anna}`);
  await form.page.getByRole("alert").getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await form.send.dblclick();
  // Accepts 50 to 59, because a moment passes before the check. After a jump of 30 seconds the
  // rest must lie in the twenties, so the time is measured and the ticks aren't just counted.
  await expect(form.send).toHaveText(/^Повторить через \(5\dc\)$/);
  await page.clock.fastForward(30_000);
  await expect(form.send).toHaveText(/^Повторить через \(2\dc\)$/);
  await page.clock.fastForward(30_000);
  await expect(form.send).toBeEnabled();

  const check = { phone: `+7${anna}`, timestamp: expect.any(Number) };
  // The lost check, its repetition, and a single SMS in spite of the double tap, in this order.
  expect(asked.map((body) => JSON.parse(body))).toEqual([check, check, { phoneNum: `+7${anna}`, type: 5 }]);

  // A new code finds room in the field.
  await form.code.fill("123456");
  await form.send.click();
  await expect(form.code).toHaveValue("");
});

for (const width of [390, 320]) {
  test(`the warning as the phone is left moves nothing away beneath the finger, ${width} wide`, async ({
    page,
    shop,
  }) => {
    await page.setViewportSize({ width, height: 568 });
    await shop.enter({ open: "register_win" });
    const form = formOf(shop, "register");
    // One digit short after the leading 8, so leaving the field brings up the warning.
    await form.phone.pressSequentially("8912345678");
    // This tap is what takes the focus from the phone. If the warning pushed the box away beneath
    // it, the click would miss and `uncheck` would fail, as the state hadn't changed.
    await form.page.getByRole("checkbox").uncheck();
    await expect(form.page.getByText("Пожалуйста, введите правильный номер телефона")).toBeVisible();
  });
}

test("the verdict on a slider that is gone changes nothing", async ({ page, shop }) => {
  await shop.enter({ open: "register_win", phoneNum: "9991112230" });
  const form = formOf(shop, "register");
  // Fetches the real verdict but holds it back, changes the number so that a new slider is loaded,
  // and only then delivers the answer, which belongs to the old one.
  await page.route("**/getcaptcha/check", async (route) => {
    const response = await route.fetch();
    await Promise.all([page.waitForResponse("**/getcaptcha/init"), form.phone.fill("9991112240")]);
    await route.fulfill({ response });
  });
  await Promise.all([page.waitForResponse("**/getcaptcha/check"), drag(page, form.knob)]);
  // Hovering waits until the knob stands still, so a late effect of the old verdict would show in
  // the checks that follow.
  await form.knob.hover();
  await expect(form.page.getByText("Сдвиньте вправо")).toBeVisible();
  await expect(form.send).toBeDisabled();
});

for (const [width, height] of [
  [844, 390],
  [1180, 820],
] as const) {
  test(`at ${width} × ${height} the knob stays near the finger, and a drag passes`, async ({ page, shop }) => {
    await page.setViewportSize({ width, height });
    await shop.enter({ open: "login_cmc_win", phoneNum: boris });
    const form = formOf(shop, "login_cmc");
    await form.knob.hover();
    // `boundingBox` gives null for an element that isn't visible; the defaults keep the
    // destructuring from throwing.
    const { x = 0, y = 0 } = (await form.knob.boundingBox()) ?? {};
    await page.mouse.down();
    await page.mouse.move(x + 24, y);
    // A short move may bring only a small value. A knob that ran ahead of the finger on a wide
    // screen would show more than 5.
    await expect(form.knob).toHaveAttribute("aria-valuenow", /^[1-5]$/);
    // Moves in eight steps, since a single jump doesn't pass. The button of the mouse isn't
    // released: reaching the end has to be enough.
    await page.mouse.move(width - 5, y, { steps: 8 });
    await expect(form.send).toBeEnabled();
  });
}

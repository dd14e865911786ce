/*
 * Checks how the product page of pre-sale goods changes with time, from the warm-up to the start
 * of the sale, and what it offers when the terms are missing. Two clocks must agree: the back
 * end's, moved through the panel, and the page's, which Playwright replaces. The tests that wait
 * therefore install the page's clock before they enter the shop, and then move both with wait.
 */
import { holdFirst } from "./steps/network";
import { anna, expect, type Shop, test } from "./steps/road";

const minute = 60_000;

/** Time passes for the back end and for the page. */
async function wait(shop: Shop, ms: number): Promise<void> {
  // The back end goes first. Moving the page's clock fires its due timers, and a request they make
  // must already find the later time there.
  await shop.panel("age", { ms });
  await shop.page.clock.fastForward(ms);
}

test("a visitor signs in, waits out the warm-up, and orders the deposit", async ({ shop }) => {
  // Installed before the page loads, so that the timers the page sets are the replaced ones and
  // fastForward can move them.
  await shop.page.clock.install();
  await shop.enter({ open: "commodity_details_win", key1: "M100113" });
  const page = shop.screen("commodity_details_frm");
  const bar = page.getByRole("contentinfo");
  await expect(page.getByText("100.00-150.00 руб.")).toBeVisible();
  await expect(bar.getByRole("button")).toHaveText(["РЕГИСТРАЦИЯ"]);

  await bar.getByRole("button").click();
  const form = shop.screen("login_frm");
  await form.getByLabel("Номер телефона").fill(`+7${anna}`);
  await form.getByLabel("Пароль", { exact: true }).fill("secret1");
  await form.getByRole("button", { name: "ВОЙТИ", exact: true }).click();
  await shop.page.getByRole("button", { name: "Да", exact: true }).click();
  // Signing in leads back to the same product, where the registration button has given way to the
  // start of the sale and the cart.
  await expect(bar).toContainText("В продаже с");
  await expect(bar.getByRole("button")).toHaveText(["КОРЗИНА"]);
  await expect(page.getByRole("heading", { level: 1 })).toHaveText("PRE-ORDER Тёплая парка с капюшоном");

  await page.getByRole("button", { name: "Оливковый" }).click();
  await wait(shop, minute);
  const deposit = bar.getByRole("button", { name: "Предоплата" });
  // Until a size is chosen the deposit is the lowest of the range 100.00-150.00, marked "от". Size
  // M then fixes it at 150.00, and the confirmation asks for the same sum.
  await expect(deposit).toHaveText("Предоплата100.00 руб.от");
  await page.getByRole("button", { name: "M", exact: true }).click();
  await expect(deposit).toHaveText("Предоплата150.00 руб.");
  await deposit.click();
  await page.getByRole("radio", { name: "Доставка" }).click();
  await bar.getByRole("button", { name: "БЫСТРЫЙ ЗАКАЗ" }).click();

  const confirmation = shop.screen("order_details_ems_frm");
  await expect(confirmation.getByText("парка").first()).toBeVisible();
  await expect(confirmation.locator(".bar")).toContainText("150.00");
});

test("nothing can be bought while the terms are on their way; without them the page is an ordinary one", async ({
  shop,
}) => {
  const terms = holdFirst(shop, "**/presale/product/query**/**");
  await shop.enter({ open: "commodity_details_win", key1: "M100113", user: anna });
  const page = shop.screen("commodity_details_frm");
  const add = page.getByRole("contentinfo").getByRole("button", { name: "В КОРЗИНУ" });
  await page.getByRole("button", { name: "Оливковый" }).click();
  // The terms are still held here, so the page can't yet know whether this is a pre-sale and
  // offers no cart button. Aborting the request settles it as an ordinary product.
  await expect(add).toHaveCount(0);
  await (await terms).abort();
  await expect(add).toBeVisible();
});

test("announced goods can wait in the cart, and their page opens when the time comes", async ({ shop }) => {
  await shop.page.clock.install();
  await shop.enter({ open: "commodity_details_win", key1: "M100112", user: anna });
  const page = shop.screen("commodity_details_frm");
  const bar = page.getByRole("contentinfo");
  await expect(bar).toContainText("В продаже с");
  await page.getByRole("button", { name: "Тёмно-синий" }).click();
  await bar.getByRole("button", { name: "В КОРЗИНУ" }).click();
  await page.getByRole("radio", { name: "Доставка" }).click();
  await bar.getByRole("button", { name: "СОХРАНИТЬ" }).click();
  await expect(shop.page.getByText("Товар добавлен в корзину")).toBeVisible();

  // The customer stays on the page while both clocks pass the start; the notice goes without a
  // reload by the test.
  await wait(shop, 2 * minute);
  await expect(bar.getByRole("button", { name: "В КОРЗИНУ" })).toBeVisible();
  await expect(bar).not.toContainText("В продаже с");
});

/** A finger that comes down twice, on a phone whose clicks don't tell the second touch from the first. */
import {
  checkOut,
  chooseCarrier,
  confirm,
  confirmationOf,
  dresses,
  inKhodynsky,
  jacket,
  scarf,
} from "./steps/confirmation";
import { button, clicksOfIos, doubleTouch } from "./steps/customer";
import { middleOf } from "./steps/drag";
import { sentTo } from "./steps/network";
import { anna, expect, test } from "./steps/road";
import { heartOf } from "./steps/tiles";

// Runs before any test opens a page, so the pages that follow start with these clicks.
test.beforeEach(({ shop }) => clicksOfIos(shop));

test("the second touch on what closes places no order beneath: a page, the app's dialog, a sheet", async ({ shop }) => {
  // Recorded from the start, so an order placed by a stray touch at any step shows up in the last
  // check.
  const placings = sentTo(shop, "/createOrders");
  const { open, place } = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  const courier = confirmationOf(shop);
  const dialog = shop.page.getByRole("dialog");
  await place.click();
  // The callback is the state awaited between the two touches: the dialog must be gone before the
  // second comes down on whatever lies beneath.
  await doubleTouch(shop, button(shop.page, "OK"), () => expect(dialog).toHaveCount(0));
  await open(2);
  await chooseCarrier(shop, "Boxberry");
  await doubleTouch(shop, courier.button("ОК"), () => expect(place).toBeEnabled());
  // Opened again to see that the first touch did count and the carrier was kept.
  await open(2);
  await expect(courier.choice(/Boxberry/)).toBeChecked();

  const { page } = await confirm(shop, [{ ...jacket, quantity: 3 }]);
  await chooseCarrier(shop);
  const gift = button(page, "Пожалуйста, выберите цвет и размер");
  await gift.click();
  const sheet = page.getByRole("dialog");
  await button(sheet, "Молочный").click();
  await button(sheet, "M").click();
  await doubleTouch(shop, button(sheet, "ОК"), () => expect(sheet).toHaveCount(0));
  // The chosen colour now stands on the page, and a single tap on it must still open the sheet.
  await page.getByText("Молочный").click();
  await expect(sheet).toBeVisible();
  expect(placings).toEqual([]);
});

test("a slow second touch presses nothing on a page that has just appeared, but two on the arrow go back twice", async ({
  shop,
}) => {
  const placings = sentTo(shop, "/createOrders");
  const { open, place } = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  await open(2);
  await chooseCarrier(shop, "Boxberry");
  // The same step as in the test above, with 500 ms given for the second touch.
  await doubleTouch(shop, confirmationOf(shop).button("ОК"), () => expect(place).toBeEnabled(), 500);
  await open(2);
  await expect(confirmationOf(shop).choice(/Boxberry/)).toBeChecked();
  expect(placings).toEqual([]);

  await shop.enter({ open: "commodity_details_win", key1: "M100102", user: anna });
  await button(shop.screen("commodity_details_frm"), /^КОРЗИНА/).click();
  const arrow = (window: string) => button(shop.screen(window), "Назад");
  // The first touch is dated back, and a page knows of none before its own start.
  await expect(arrow("shopping_cart_frm")).toBeVisible();
  // As long as the 500 ms given to the next call, so the first touch, dated back, still falls
  // after this page's start.
  await shop.page.waitForTimeout(500);
  // The first touch closes the cart and uncovers the product, the second closes the product, and
  // that leaves the home screen.
  await doubleTouch(shop, arrow("shopping_cart_frm"), () => expect(arrow("commodity_details_win")).toBeVisible(), 500);
  await expect(shop.home).toBeVisible();
});

test("two quick touches on a plus count twice, on a heart once", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100102", user: anna });
  const page = shop.screen("commodity_details_frm");
  const quantity = page.getByRole("textbox", { name: "Количество" });
  // From 1, the first touch gives 2, seen in the callback, and the second gives 3.
  await doubleTouch(shop, button(page, "Больше"), () => expect(quantity).toHaveValue("2"));
  await expect(quantity).toHaveValue("3");

  await shop.enter({ open: "list_of_goods_win", user: anna });
  const heart = heartOf(shop.screen("list_of_goods_frm").getByRole("article").nth(2));
  await expect(heart).toHaveAttribute("aria-pressed", "false");
  await doubleTouch(shop, heart, () => expect(heart).toHaveAttribute("aria-pressed", "true"));
  // A second touch that counted would have switched the heart back to "false".
  await expect(heart).toHaveAttribute("aria-pressed", "true");
});

test("after the phone has slept, a touch counts where a newer page had its button", async ({ shop }) => {
  const placings = sentTo(shop, "/createOrders");
  const { open, place } = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  // Measured while the button is in view. The later taps use the bare coordinates and hit whatever
  // lies there at that time.
  const { x, y } = await middleOf(place);
  // Meanwhile the clock of the pages that are open has stood still.
  for (const frame of shop.page.frames()) {
    // Moves the start of the frames now open back by an hour (3,600,000 ms). The carrier page
    // opens afterwards and keeps the true time, so the clocks disagree.
    await frame.evaluate(() => {
      Object.defineProperty(performance, "timeOrigin", { value: performance.timeOrigin - 3_600_000 });
    });
  }
  await open(2);
  await chooseCarrier(shop, "Boxberry");
  // The first tap lands on the carrier page and closes it, which is why the order button becomes
  // enabled.
  await shop.page.touchscreen.tap(x, y);
  await expect(place).toBeEnabled();
  // Longer than the 500 ms of the slow second touch above, so the next tap is a touch of its own
  // and must place the order.
  await shop.page.waitForTimeout(700);
  await shop.page.touchscreen.tap(x, y);
  await expect.poll(() => placings).toHaveLength(1);
});

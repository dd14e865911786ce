/** A back end that says "nothing" where there always is something: the customer can ask again. */
import { annasOrder } from "../demo/backend/orders/numbers";
import type { Endpoint } from "../widget/script/backend/endpoint";
import * as api from "../widget/script/backend/endpoints";
import { screens } from "./screens/openings";
import { button, toast } from "./steps/customer";
import { pathOf } from "./steps/network";
import { anna, expect, test } from "./steps/road";

/**
 * The second entry is a screen's name without its suffix: the loop looks it up in screens and adds
 * "_frm" to find the page, so "evaluate" becomes "evaluate_frm".
 */
const needed: [what: string, screen: string, endpoint: Endpoint][] = [
  ["the sum of the ticked lines", "shopping_cart", api.cartBefore],
  ["the reasons for a return", "after_sales", api.refundReason],
  ["the goods to review", "evaluate", api.recentlyViewed],
  ["the provinces with stores", "near_storeList", api.allStoreJsonUrl],
  ["the ways to pay", "order_payment", api.queryPaymentChannel],
];

for (const [what, name, endpoint] of needed) {
  test(`${what} can be asked for again`, async ({ shop }) => {
    const asked = pathOf(endpoint);
    // The reply claims success, so a check of the flag alone would let the null through.
    await shop.page.route(asked, (route) => route.fulfill({ json: { success: true, resp: null } }));
    // A name that screens doesn't have skips this step without an error; the wait for the button
    // below is then what fails.
    await screens.find((screen) => screen.name === name)?.reach(shop);
    const again = button(shop.screen(`${name}_frm`), "ПОВТОРИТЬ");
    await expect(again).toBeVisible();
    // The route has to go before the tap, or the second request would get the same null.
    await shop.page.unroute(asked);
    await again.click();
    await expect(again).toHaveCount(0);
  });
}

test("a sheet without a record does not open", async ({ shop }) => {
  const asked = pathOf(api.seeAfterSalesCondition);
  await shop.page.route(asked, (route) => route.fulfill({ json: { success: true, resp: null } }));
  await shop.enter({ open: "my_order_details_express_win", user: anna, orderNum: annasOrder(16) });
  const details = shop.screen("my_order_details_express_frm");
  await button(details, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").first().click();
  await toast(shop, "Ошибка запроса");
  // A count of zero also holds before the reply is in, so the toast is awaited first.
  await expect(details.getByRole("dialog")).toHaveCount(0);
});

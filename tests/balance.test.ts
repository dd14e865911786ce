/*
 * Plays the payment of the balance on preordered goods in a browser against the demo back end,
 * from the checkout for one or several orders to the success screen. A choice made in the checkout
 * or on an order's own page has to show up in the cards, in the total and in the request that
 * places the orders, and the tests compare these with each other. Recorders and interceptions are
 * set up before the step whose request they concern, since they can't catch what has already gone.
 * The panel changes the back end behind the page's back, for instance its time or its promotions,
 * and tells at the end what became of the orders.
 */
import { annasOrder } from "../demo/backend/orders/numbers";
import { day } from "../demo/durations";
import type { TempOrder } from "../widget/records/checkout";
import type { ReplyEnvelope } from "../widget/records/envelope";
import { t as requests } from "../widget/script/texts/fixed/requests";
import { formOf } from "./steps/addressForm";
import { balanceOf, balancePageOf, openBalance } from "./steps/balance";
import { chooseCarrier, confirmationOf, ordersOf } from "./steps/confirmation";
import { answer, button, goBack, toast } from "./steps/customer";
import { holdFirst, once, refusing, sentTo, unheard } from "./steps/network";
import { listOf } from "./steps/orders";
import { anna, expect, type Shop, test } from "./steps/road";

/**
 * The ids of three orders that wait for their balance. The empty defaults serve the types only, as
 * three numbers yield three ids. `map` also passes the index as a second argument, which would
 * matter if `annasOrder` ever took one.
 */
const [parka = "", blanket = "", sameDay = ""] = [23, 24, 25].map(annasOrder);

/**
 * Asks the back end and not the screen. The result follows the order of `ids`, and an unknown id
 * gives `undefined`, so a comparison with the expected list fails instead of shrinking.
 */
async function statusOf(shop: Shop, ids: string[]): Promise<(string | undefined)[]> {
  const { orders } = await shop.panelState();
  return ids.map((id) => orders.find((order) => order.id === id)?.status);
}

/**
 * Takes the amount as it is printed, with two decimals. The payment window must show exactly this
 * sum before it is confirmed, so a wrong total stops the test ahead of the payment.
 */
async function pay(shop: Shop, amount: string): Promise<void> {
  await expect(shop.page.locator(".payment .amount")).toHaveText(`${amount} руб.`);
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText(amount)).toBeVisible();
}

test("a parka from its warm-up through deposit and balance until it is ready to ship", async ({ shop }) => {
  test.slow();
  const placings = sentTo(shop, "/createOrdersRestPayment");
  // The clock has to be installed before the page loads, or the page's timers would run on real
  // time and `fastForward` would not reach them.
  await shop.page.clock.install();
  await shop.enter({ open: "commodity_details_win", key1: "M100113", user: anna });
  const product = shop.screen("commodity_details_frm");
  const bar = product.getByRole("contentinfo");
  await expect(bar).toContainText("В продаже с");
  await product.getByRole("button", { name: "Оливковый" }).click();
  // There are two clocks to move: the panel ages the back end's data and `fastForward` moves the
  // browser. With only one of them moved, the page and the back end would disagree about whether
  // the sale has begun.
  await shop.panel("age", { ms: 60_000 });
  await shop.page.clock.fastForward(60_000);
  await product.getByRole("button", { name: "M", exact: true }).click();
  await bar.getByRole("button", { name: "Предоплата" }).click();
  await product.getByRole("radio", { name: "Доставка" }).click();
  await bar.getByRole("button", { name: "БЫСТРЫЙ ЗАКАЗ" }).click();
  await chooseCarrier(shop, "Boxberry");
  await confirmationOf(shop).place.click();
  await pay(shop, "150.00");
  expect(await ordersOf(shop)).toMatchObject([{ status: "WAIT_REST_PAY" }]);

  await shop.enter({ open: "my_order_form_win", user: anna });
  const payBalance = button(listOf(shop).cards.first(), "ОПЛАТИТЬ");
  // Tried too early on purpose: the balance has its own period, and until then the button only
  // explains that. Ten days later the same button opens the checkout.
  await payBalance.click();
  await toast(shop, "Остаток можно будет оплатить");
  await shop.panel("age", { ms: 10 * day });
  await payBalance.click();
  // The remaining members stay together in `balance`, so that its `button` doesn't hide the
  // imported helper of the same name, which this test uses as well.
  const { page, sheet, section, place, toPay, chooseGift, ...balance } = balanceOf(shop);
  await expect(shop.screen("settlement_stage2_win").getByRole("heading")).toHaveText("ORDER-Delivery");
  await expect(section("Shipping Address")).toContainText(/ул Тверская.*\+79123456789/);
  // The deposit is no longer part of the sum: 2849.00 for the goods and 250.00 for shipping make
  // 3099.00.
  await expect(section("AMOUNT")).toContainText(/Product end payment.*2849.00.*Shipping Charge.*250.00.*3099.00/);
  await expect(section("Contract delivery time")).toContainText(/expected\d{4}\/\d\d\/\d\dStart shipping/);

  await balance.button("COUPONS").click();
  await expect(sheet).toContainText("VALID (3)");
  await sheet.getByLabel("Please enter a coupon code").fill("SALE300");
  await balance.button("REDEEM").click();
  await sheet.getByRole("listitem").filter({ hasText: "по промокоду" }).getByRole("button", { name: "SELECT" }).click();
  // Selecting a coupon in the sheet is not yet applying it. After CANCEL the total is still
  // 3099.00, and only VALID takes the 300 off, which leaves 2799.00.
  await balance.button("CANCEL").click();
  await expect(toPay).toHaveText("руб. 3099.00");
  await balance.button("COUPONS").click();
  await balance.button("VALID").click();
  await expect(toPay).toHaveText("руб. 2799.00");

  // The refusals come one at a time, first the gift without colour and size, then the unticked
  // consent. Each is put right before the next attempt.
  await place.click();
  await toast(shop, "Please select the color and size of your free gift");
  await chooseGift();
  await place.click();
  await toast(shop, "There are goods Exchangeable");
  await page.getByRole("checkbox").check();
  // A double click must place the order once. The check below sees to that, since `toMatchObject`
  // compares the length of an array exactly.
  await place.dblclick();
  await pay(shop, "2799.00");
  expect(placings).toMatchObject([
    {
      totalAccount: "2799.00",
      flashCart: false,
      orderInfos: [{ giftAddress: { address: expect.stringContaining("Тверская"), userPhone: "+79123456789" } }],
    },
  ]);
  // The account now holds both payments, 150 + 2799 = 2949, and the gift has become a line of its
  // own beside the parka.
  expect(await ordersOf(shop)).toMatchObject([
    { status: "WAIT_SHIP", price: { account: 2949 }, details: [{ isGift: "N" }, { isGift: "Y" }] },
  ]);
});

test("the balance of several orders, with a new address, a coupon, a slot and a gift address", async ({ shop }) => {
  test.slow();
  const placings = sentTo(shop, "/createOrdersRestPayment");
  await shop.enter({ user: anna });
  const { page, sheet, card, button, section, place, toPay, chooseGift } = await openBalance(shop, [
    parka,
    blanket,
    sameDay,
  ]);
  // `own` is the page of a single order, the rest belongs to the checkout. Both have sections and
  // buttons of the same names, so a step has to go through the right one.
  const own = balancePageOf(shop);
  const second = card("ORDER2 -Home Delivery");
  await expect(toPay).toHaveText("руб. 8797.00");
  await expect(shop.screen("settlement_stage2_win").getByRole("heading")).toHaveText("CONFIRM ORDER");

  const store = card("Direct delivery");
  await expect(store).toContainText("руб. 300.00");
  await store.getByRole("button", { name: "EDIT" }).click();
  await sheet.getByRole("radio", { name: "20:00-22:00" }).click();
  await button("CONFIRM").click();
  await expect(store).toContainText("20:00-22:00");
  // Playwright clicks the middle of an element unless told otherwise. The offset moves the click
  // close to the top left corner of the card's button.
  await store.getByRole("button", { name: "Direct delivery" }).click({ position: { x: 20, y: 20 } });
  await expect(own.section("Product Information")).toContainText("PRE-ORDER Парка");
  await own.button("CONFIRM").click();

  await chooseGift();
  await page.getByRole("checkbox").check();
  await place.click();
  await toast(shop, "Please select the gift delivery address");
  // Kept as a function because the confirmation is needed twice: the changes made on the second
  // order's page undo the first one.
  const confirmGiftAddress = async () => {
    await page.locator("#giftAddress").getByRole("button", { name: "EDIT" }).click();
    await sheet.getByRole("radio").last().click();
    await button("CONFIRM").click();
  };
  await confirmGiftAddress();

  await second.getByRole("button", { name: "Shipping Address" }).click();
  const other = own.page.getByRole("radio", { name: "Тверь" });
  // The street is read from the screen before the address is chosen. Comparing with it later shows
  // that this very address arrived, without tying the test to the demo's data.
  const street = await other.locator("span span").first().innerText();
  await other.click();
  await own.section("Shipping Address").getByRole("button", { name: "CONFIRM" }).click();
  await expect(own.page.locator("address")).toContainText(street);
  await own.button("EDIT").click();
  await own.page
    .getByRole("listitem")
    .filter({ hasText: "на любой заказ" })
    .getByRole("button", { name: "SELECT" })
    .click();
  await own.page.getByRole("dialog").getByRole("button", { name: "CONFIRM" }).click();
  await expect(own.section("Total Amount")).toContainText(/Discount－руб.*Total Amountруб.\s2554.35/);
  // Goes back to the checkout through the page's own bar. The card there must show the new address
  // and sum without a reload by the test.
  await own.page.locator(".bar").getByRole("button").click();
  await expect(second).toContainText(street);
  await expect(second).toContainText("2554.35");
  await expect(section("COUPONS")).toContainText("300 руб. на любой заказ");

  await place.click();
  // The gift address was confirmed earlier, yet it is asked for again, so placing is refused until
  // the customer has looked at it once more.
  await expect(page.getByText("Please select the gift delivery address")).toBeVisible();
  await confirmGiftAddress();
  await place.click();
  await pay(shop, "8497.00");
  // Three orders went in and two entries come out, a number that the comparison pins. The empty
  // `giftAddress` only demands that there is an object, while the empty `gifts` demands a list
  // with nothing in it. The coupon has lowered the total from 8797.00 to 8497.00.
  expect(placings).toMatchObject([
    {
      orderInfos: [
        { couponsId: "8401", giftAddress: {} },
        { deliveryTime: "", gifts: [] },
      ],
    },
  ]);
  expect(await statusOf(shop, [parka, blanket, sameDay])).toEqual(["WAIT_SHIP", "WAIT_SHIP", "WAIT_SHIP"]);
});

test("what the back end refuses stays off the screen, and a lost answer places nothing twice", async ({ shop }) => {
  const placings = sentTo(shop, "/createOrdersRestPayment");
  // Turns down one request with the given message and lets later ones through. It is called right
  // before the step that it should hit.
  const refuse = (path: string, msg: string) => once(shop, `**/${path}/*`, refusing(msg));
  await shop.enter({ user: anna });
  await shop.panel("change", { what: "promotion", id: "8204", to: false });
  const { page, sheet, card, button, section, place, toPay } = await openBalance(shop, [parka, blanket]);
  const own = balancePageOf(shop);

  await refuse("updateTempCouponInfo", "Купон не принят");
  await button("COUPONS").click();
  await sheet.getByRole("button", { name: "SELECT" }).first().click();
  await button("VALID").click();
  await toast(shop, "Купон не принят");
  await expect(section("COUPONS")).toContainText("Do not use coupon code");

  await refuse("updateTempOrderAddress", "Адрес не принят");
  await card("ORDER1").getByRole("button", { name: "Shipping Address" }).click();
  await own.page.getByRole("radio").nth(1).click();
  await own.section("Shipping Address").getByRole("button", { name: "CONFIRM" }).click();
  await toast(shop, "Адрес не принят");
  // A refused address must not linger as if it had been accepted: the page still names the old
  // one, and so does the card after the return.
  await expect(own.page.locator("address")).toContainText("ул Тверская");
  await own.button("CONFIRM").click();
  await expect(card("ORDER1")).toContainText("ул Тверская");

  await page.getByRole("checkbox").check();
  // The promotion ends while the checkout is open, so the sums on the screen are out of date.
  // Placing is refused, and after the answer the checkout shows the new total instead of taking
  // the old one.
  await shop.panel("change", { what: "promotion", id: "8203", to: false });
  await place.click();
  await toast(shop, "срок действия специального предложения истек");
  await answer(shop, "CONFIRM");
  await expect(toPay).toHaveText("руб. 6198.00");

  // `route.fetch` lets the back end place the orders, and the `abort` then hides the answer from
  // the page. This handler stays, so a repeated request would be lost in the same way.
  await shop.page.route("**/createOrdersRestPayment/*", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await place.click();
  await pay(shop, "6198.00");
  // One request was refused over the promotion and one lost its answer. A third would mean that
  // the page had placed the orders again instead of finding out that they exist.
  expect(placings).toHaveLength(2);
});

test("an address is deleted, added and edited on an order's page, and the checkout follows", async ({ shop }) => {
  const updates = sentTo(shop, "/updateTempOrderAddress");
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [parka, blanket]);
  const own = balancePageOf(shop);
  const entry = (text: string) => own.page.locator(".address-card", { hasText: text });
  await card("ORDER1").getByRole("button", { name: "Shipping Address" }).click();

  await entry("Тверь").getByRole("button", { name: "DELETE" }).click();
  await answer(shop, "CONFIRM");
  await toast(shop, "This address has been deleted");
  await expect(entry("Тверь")).toHaveCount(0);

  await own.button("ADD AN ADDRESS").click();
  const added = formOf(shop, "new_address");
  await added.introduce();
  await added.pick("Укажите адрес", "невский 1", "г Санкт-Петербург, Невский пр-кт, д 1");
  await added.flat.fill("3");
  await added.save.click();
  // The list shows only some of the addresses at first, so the new one has to be brought into
  // view.
  await own.button("VIEW MORE").click();
  await expect(entry("Невский")).toContainText("Орлов Глеб");

  await entry("ул Тверская").getByRole("button", { name: "EDIT" }).click();
  const form = formOf(shop, "edit_address");
  await form.flat.fill("4455");
  await form.save.click();
  await expect(entry("ул Тверская")).toContainText("4455");
  await own.page.locator(".bar").getByRole("button").click();
  await expect(card("ORDER1")).toContainText("4455");
  // One write in the whole visit, although an address was deleted, another added and a third
  // edited. `toEqual` also rejects any further field in the body.
  expect(updates).toEqual([{ distribution: "EXPRESS", tempId: expect.any(String), distributionId: "6001" }]);
});

test("a ticked address is not lost to the bar's button, nor to the way back while it is written", async ({ shop }) => {
  // Not awaited here: the promise is fulfilled when the request comes, and that takes the clicks
  // below. Awaiting it at once would hang the test.
  const write = holdFirst(shop, "**/updateTempOrderAddress/*");
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [parka, blanket]);
  const own = balancePageOf(shop);
  await card("ORDER1").getByRole("button", { name: "Shipping Address" }).click();
  await own.choice("Тверь").click();
  // The tick was never confirmed with the section's button, so the bar's button has to write it.
  // Until the answer is there the way back is hidden, as leaving would bring the checkout back
  // with the old address.
  await own.page.locator(".bar").getByRole("button").click();
  await expect(shop.screen("order_details_stage2_win").getByRole("button", { name: "Назад" })).toBeHidden();
  await (await write).continue();
  await expect(card("ORDER1")).toContainText("Тверь");
});

test("an order whose own address is deleted from the book still goes there, until another one is tapped", async ({
  shop,
}) => {
  const updates = sentTo(shop, "/updateTempOrderAddress");
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [parka, blanket]);
  const own = balancePageOf(shop);
  await card("ORDER1").getByRole("button", { name: "Shipping Address" }).click();
  await own.page.locator(".address-card", { hasText: "ул Тверская" }).getByRole("button", { name: "DELETE" }).click();
  await answer(shop, "CONFIRM");
  await expect(own.choice("ул Тверская")).toHaveCount(0);
  // With its address gone from the book the order has no ticked entry, and no other address is
  // ticked in its place. CONFIRM then has nothing to write, but the bar still lets the customer
  // leave.
  await expect(own.page.getByRole("radio", { checked: true })).toHaveCount(0);
  await own.section("Shipping Address").getByRole("button", { name: "CONFIRM" }).click();
  await toast(shop, "Please select the courier delivery address");
  await own.page.locator(".bar").getByRole("button").click();
  await expect(card("ORDER1")).toContainText("ул Тверская");
  // The order keeps its own copy of the destination, so deleting the entry in the book must not
  // lead to any write.
  expect(updates).toEqual([]);
});

test("an edit of the order's address whose answer is lost reaches the list and the card", async ({ shop }) => {
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [parka, blanket]);
  const own = balancePageOf(shop);
  await card("ORDER1").getByRole("button", { name: "Shipping Address" }).click();
  await own.page.locator(".address-card", { hasText: "ул Тверская" }).getByRole("button", { name: "EDIT" }).click();
  // The edit reaches the back end but the page doesn't learn of it, so the form stays open and the
  // test leaves it by the way back. The list and the card must show the new flat all the same.
  await shop.page.route("**/customer/address/update/**", unheard);
  await formOf(shop, "edit_address").flat.fill("4455");
  await formOf(shop, "edit_address").save.click();
  await goBack(shop, "edit_address_win");
  await expect(own.choice("4455")).toBeChecked();
  await own.page.locator(".bar").getByRole("button").click();
  await expect(card("ORDER1")).toContainText("4455");
});

// Both runs expect the same result. In the second the answer to the coupon's write is lost, and
// the page has to find out by itself that the coupon was taken.
for (const answered of ["heard", "lost"]) {
  test(`the box names each coupon that will be spent, and takes each away alone (answer ${answered})`, async ({
    shop,
  }) => {
    const placings = sentTo(shop, "/createOrdersRestPayment");
    await shop.enter({ user: anna });
    await shop.panel("change", { what: "promotion", id: "8204", to: false });
    const { page, sheet, card, button, section, place } = await openBalance(shop, [parka, sameDay]);
    const own = balancePageOf(shop);
    const entry = (name: string) => section("COUPONS").locator(".applied-coupon", { hasText: name });
    await button("COUPONS").click();
    // This coupon is chosen in the checkout, the next one on the page of the same-day order. The
    // box has to list both, each with its own DELETE.
    await sheet.getByRole("listitem").filter({ hasText: "на любой" }).getByRole("button", { name: "SELECT" }).click();
    await button("VALID").click();
    await card("Direct delivery")
      .getByRole("button")
      .first()
      .click({ position: { x: 20, y: 20 } });
    await own.button("EDIT").click();
    await own.page
      .getByRole("listitem")
      .filter({ hasText: "Бесплатная" })
      .getByRole("button", { name: "SELECT" })
      .click();
    if (answered === "lost") await once(shop, "**/updateTempCouponInfo/**", unheard);
    await own.page.getByRole("dialog").getByRole("button", { name: "CONFIRM" }).click();
    await own.page.locator(".bar").getByRole("button").click();
    await expect(entry("Бесплатная")).toBeVisible();

    await entry("на любой").getByRole("button", { name: "DELETE" }).click();
    await expect(entry("на любой")).toHaveCount(0);
    await expect(entry("Бесплатная")).toBeVisible();
    await page.getByRole("checkbox").check();
    await place.click();
    // The request leaves some time after the click, hence the polling. The entries follow the
    // opened orders: the parka has lost its coupon and the same-day order still has 8402.
    await expect.poll(() => placings).toMatchObject([{ orderInfos: [{ couponsId: "" }, { couponsId: "8402" }] }]);
  });
}

test("the best coupon, which is spent where none was chosen, is named and can be taken away", async ({ shop }) => {
  const placings = sentTo(shop, "/createOrdersRestPayment");
  await shop.page.route("**/queryForTempOrders/*", async (route) => {
    const json: ReplyEnvelope<TempOrder> = await (await route.fetch()).json();
    // Gives each order a best coupon that the customer never selected. The handler has to be in
    // place before the checkout loads its orders.
    const resp = json.resp.map((order) => ({ ...order, optimumCoupon: { couponId: "8401", name: "" } }));
    await route.fulfill({ json: { ...json, resp } });
  });
  await shop.enter({ user: anna });
  const { page, card, button, section, place } = await openBalance(shop, [sameDay]);
  const own = balancePageOf(shop);
  await expect(section("COUPONS")).toContainText("300 руб. на любой заказ");
  await card("Direct delivery")
    .getByRole("button")
    .first()
    .click({ position: { x: 20, y: 20 } });
  await expect(own.section("COUPONS")).toContainText("300 руб. на любой заказ");
  await own.button("CONFIRM").click();

  // Taking the coupon away must last: the box says that none is used, and the placing sends no id,
  // so the best coupon doesn't slip back in.
  await button("DELETE").click();
  await expect(section("COUPONS")).toContainText("Do not use coupon code");
  await page.getByRole("checkbox").check();
  await place.click();
  await expect.poll(() => placings).toMatchObject([{ orderInfos: [{ couponsId: "" }] }]);
});

test("a same-day card adds up, and names no slot or fee before they are known", async ({ shop }) => {
  const times = holdFirst(shop, "**/otherSetting/speed/query");
  await shop.enter({ user: anna });
  const card = (await openBalance(shop, [sameDay])).card("Direct delivery");
  await card.getByRole("button", { name: "AMOUNT" }).click();
  // Goods and delivery add up while the times are still held back: 2899.00 + 300.00 = 3199.00.
  // What isn't known yet is left out, with no blank slot and no stray currency sign.
  await expect(card.locator("dd")).toHaveText(["руб. 2899.00", "руб. 300.00", "руб. 3199.00"]);
  await expect(card).not.toContainText(/delivery time|￥/);
  await (await times).continue();
  await expect(card).toContainText(/delivery time.*:00руб.\s300.00/);
});

test("a balance that is collected in a store gets its person on its own page", async ({ shop }) => {
  // Shared by the two handlers below. The write turns it on, and the next query then returns the
  // orders with their person, as a back end that had stored the name would.
  let named = false;
  await shop.page.route("**/updateTempOrderAddress/*", (route) => {
    named = route.request().postDataJSON().distribution === "PICKUP";
    return route.fulfill({ json: { success: true } });
  });
  // Every order that the demo places for a store has its person: this one is dressed up as one without.
  await shop.page.route("**/queryForTempOrders/*", async (route) => {
    const json: ReplyEnvelope<TempOrder> = await (await route.fetch()).json();
    const person = named ? { userName: "Ёлкин Пётр", userPhone: "+79001112233" } : { userName: null, userPhone: null };
    const resp = json.resp.map((order) => ({
      ...order,
      distribution: "PICKUP",
      orders: order.orders.map((part) => ({
        ...part,
        ...person,
        address: { storeName: "Киевский", nationalCode: "+7" },
      })),
    }));
    await route.fulfill({ json: { ...json, resp } });
  });
  await shop.enter({ user: anna });
  const { page, card, place } = await openBalance(shop, [sameDay]);
  const own = balancePageOf(shop);
  // Without a person the order can't be placed, and the name is entered on the order's page, not
  // in the checkout.
  await place.click();
  await toast(shop, "Please enter the recipient's name");
  await card("Pick-up").getByRole("button").first().click();
  await expect(own.section("Product Information")).toContainText("Парка");
  await own.page.getByLabel("Фамилия получателя").fill("Ёлкин");
  await own.page.getByLabel("Имя получателя").fill("Пётр");
  await own.page.getByLabel("Тел.").fill("+79001112233");
  await own.button("CONFIRM").click();
  await expect(card("Pick-up")).toContainText("Recipient：Ёлкин ПётрContact No.：+79001112233");

  await place.click();
  await toast(shop, "Please read Store Pick-up Service");
  // `all` doesn't wait but takes the boxes that are there at that moment. The checkout is already
  // on the screen, and a store order has its own rules to accept, so each box found is ticked.
  for (const tick of await page.getByRole("checkbox").all()) await tick.check();
  await place.click();
  await pay(shop, "3199.00");
});

test("the panel opens a balance, which closes when nobody tells the same-day times", async ({ shop }) => {
  // This failure lasts for the whole test. The same-day order can't open without the times,
  // whereas the blanket opens under the same failure, as it doesn't depend on them.
  await shop.page.route("**/otherSetting/speed/query", (route) => route.fulfill({ status: 502, body: "Bad gateway" }));
  await shop.page.setViewportSize({ width: 1400, height: 900 });
  await shop.page.goto(`/?user=${anna}`);
  await shop.page
    .getByRole("list", { name: "Balances due" })
    .getByRole("listitem")
    .filter({ hasText: sameDay })
    .getByRole("button")
    .click();
  await toast(shop, requests.request_error);
  // The checkout closes only after the message is answered, and the customer is back at the start
  // instead of facing a half-filled page.
  await answer(shop, "CONFIRM");
  await expect(shop.home).toBeVisible();
  await shop.page
    .getByRole("list", { name: "Balances due" })
    .getByRole("listitem")
    .filter({ hasText: blanket })
    .getByRole("button")
    .click();
  await expect(balanceOf(shop).section("Contract delivery time")).toContainText(
    "After payment is completed7Day starts shipping",
  );
});

test("same-day times that fail after the placing leave the checkout open", async ({ shop }) => {
  const times = holdFirst(shop, "**/otherSetting/speed/query");
  await shop.enter({ user: anna });
  const { page, place } = await openBalance(shop, [sameDay]);
  await page.getByRole("checkbox").check();
  await place.click();
  await expect(shop.page.locator(".payment .amount")).toBeVisible();
  // The times fail when the payment window is already open. The checkout beneath may not close as
  // it does when they fail at the opening, and since it may be covered, the last check asks only
  // whether its frame still exists.
  await (await times).abort();
  await pay(shop, "3199.00");
  await expect(shop.page.locator('iframe[name="settlement_stage2_frm"]')).toBeAttached();
});

test("the other edition takes a balance itself, in the time that is left, and looks for no stock", async ({ shop }) => {
  await shop.page.clock.install();
  const stockChecks = sentTo(shop, "/validateStockBeforePay");
  await shop.otherEdition();
  await shop.enter({ user: anna });
  const { page, place, toPay, chooseGift } = await openBalance(shop, [parka]);
  await chooseGift();
  await page.getByRole("checkbox").check();
  // The total is read from the checkout instead of being written down, because the point is that
  // the payment screen asks for the same sum.
  const sum = await toPay.innerText();
  await place.click();
  const payment = confirmationOf(shop, "order_payment_frm");
  await expect(payment.toPay).toHaveText(sum);
  await shop.screen("order_payment_win").getByRole("button", { name: "Назад" }).click();
  // Twenty minutes pass between the two visits to the payment. The timer then shows 39 minutes and
  // some seconds, so it has gone on from the first placing and was not started again by the
  // second.
  await shop.page.clock.fastForward(20 * 60_000);
  await place.click();
  await expect(payment.page.getByRole("timer")).toHaveText(/^00:39:/);
  await payment.button("CONFIRM TO CHECK OUT").click();
  await shop.screen("union_payment").getByRole("button", { name: "Оплатить" }).click();
  await expect(shop.screen("order_payment_success_frm").getByText(parka)).toBeVisible();
  expect(await statusOf(shop, [parka])).toEqual(["WAIT_SHIP"]);
  // The recorder was set before the customer entered, so the empty list covers the whole way,
  // including both visits to the payment.
  expect(stockChecks).toEqual([]);
});

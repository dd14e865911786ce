/*
 * Drives the tabs for reviews and questions on a product's page and compares what is drawn with
 * the requests that leave it. A small helper opens a tab and hands out locators, while recorders
 * and routes on the same endpoints count, delay, lose or refuse calls. Recorders and routes are
 * set before the action they watch, because a request sent earlier would escape them. The cases
 * run from filters and likes through late and lost answers to forbidden words and empty products.
 */
import * as api from "../widget/script/backend/endpoints";
import { once, sentTo } from "./steps/network";
import { anna, expect, type Shop, test } from "./steps/road";

/**
 * The locators are looked up anew at each use, so pane and entries follow when another tab is
 * opened later. Without a user the product is opened with nobody named.
 */
async function openTab(shop: Shop, key1: string, tab: string, user?: string) {
  await shop.enter({ open: "commodity_details_win", key1, user });
  const page = shop.screen("commodity_details_frm");
  await page.getByRole("tab", { name: tab }).click();
  const pane = page.getByRole("tabpanel");
  return { page, pane, entries: pane.getByRole("article"), more: pane.getByRole("button", { name: "СМОТРЕТЬ ЕЩЕ" }) };
}

test("a customer reads reviews, finds those of her own size, and likes one", async ({ shop }) => {
  const queries = sentTo(shop, `/${api.evaluate.path}/`);
  await shop.enter({ open: "commodity_details_win", key1: "M100101", user: anna });
  const page = shop.screen("commodity_details_frm");
  await expect(page.getByRole("button", { name: "XL" })).toBeVisible();
  // Opening the product alone must not load reviews; the first query may go out only when they are
  // asked for.
  expect(queries).toEqual([]);

  await page.getByRole("button", { name: "Отзывов: 25" }).click();
  const reviews = page.getByRole("article");
  await expect(reviews).toHaveCount(10);
  await expect(reviews.first()).toContainText("Покупка：Терракотовый・S・Город Москва");
  await expect(reviews.nth(7)).toContainText("Полгода назад");

  await reviews.first().getByRole("button", { name: "Этот отзыв был полезен? 14" }).click();
  await expect(reviews.first().getByRole("button", { name: "Спасибо за ваш отзыв! 15" })).toBeVisible();

  await page.getByRole("button", { name: "5 из 5 13" }).click();
  await page.getByRole("combobox", { name: "Фильтр" }).selectOption("Рост");
  await page.getByRole("combobox", { name: "Рост" }).selectOption("161~165cm");
  // Five stars and the height together leave 4 of the 25 reviews. The like given before has to
  // survive this new query as 15.
  await expect(page.getByText("4 / Отзывов: 25")).toBeVisible();
  await expect(reviews.first()).toContainText("Спасибо за ваш отзыв!15");

  await page.getByRole("combobox", { name: "Фильтр" }).selectOption("Вес");
  await page.getByRole("button", { name: "СМОТРЕТЬ ЕЩЕ" }).click();
  // Changing the filter to weight drops the height, so all 13 five-star reviews are back: ten on
  // the first page and three on the second.
  await expect(reviews).toHaveCount(13);
  await expect(page.getByText("Для этого товара больше нет отзывов.")).toBeVisible();
  const query = { productCode: "M100101", pageSize: 10, userId: "5001", orderBy: "likeNum" };
  expect(queries.at(-1)).toEqual({ ...query, page: 2, score: "5", userWeight: "-" });

  await page.getByRole("button", { name: "Фото покупателя 2" }).first().click();
  await expect(page.getByText("2 / 2")).toBeVisible();
});

test("only the newest query draws, and a page that was lost is asked for again", async ({ shop }) => {
  let late: (() => Promise<void>) | undefined;
  let lost = false;
  await shop.page.route(`**/${api.evaluate.path}/*`, (route) => {
    const { score, page } = route.request().postDataJSON();
    // The query for one star is kept hanging and its release is stored, so that the test can let
    // it answer after a newer one.
    if (score === "1") late = () => route.continue();
    else if (page !== 2 || lost) route.continue();
    else {
      // Only the first request for page two is broken off; the flag lets the repeated one pass.
      lost = true;
      route.abort();
    }
  });
  // Nor does the list wait for good to learn who reads it.
  await shop.page.route(`**/${api.getUserId.path}/*`, () => {});
  const { pane, entries, more } = await openTab(shop, "M100101", "ОТЗЫВЫ", anna);
  await pane.getByRole("button", { name: "1 из 5 1" }).click();
  await pane.getByRole("button", { name: "5 из 5 13" }).click();
  await expect(entries).toHaveCount(10);
  // Released once the ten five-star reviews stand there. If the late answer were still drawn, it
  // would replace them.
  await late?.();

  await more.click();
  await pane.getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await expect(entries).toHaveCount(13);
  await expect(pane.getByText("Маломерит")).toHaveCount(0);
});

test("a question goes out once, and only forbidden words empty the box", async ({ shop }) => {
  const asked = sentTo(shop, `/${api.writeConsult.path}/`);
  const { page, pane, entries, more } = await openTab(shop, "M100102", "ВОПРОС", anna);
  await expect(entries).toHaveCount(10);
  await more.click();
  await expect(pane.getByText("Для этого товара больше нет вопросов.")).toBeVisible();

  const box = pane.getByRole("textbox");
  const send = pane.getByRole("button", { name: "ОТПРАВИТЬ" });
  // Blanks alone count as nothing written. They bring a hint and send no request, which the slice
  // at the end of the test relies on.
  await box.fill("  ");
  await send.click();
  await expect(shop.page.getByText("Пожалуйста, опишите причину вашего обращения")).toBeVisible();

  await box.fill("Какой дурак это вязал?");
  await send.click();
  await expect(page.getByRole("dialog")).toContainText("нецензурные выражения");
  await page.getByRole("button", { name: "OK" }).click();
  await expect(box).toHaveValue("");

  const refusal = { success: false, msgCode: "COMMENT_02" };
  // A refusal with this code is not the one for forbidden words, so the text has to stay in the
  // box.
  await once(shop, `**/${api.writeConsult.path}/*`, (route) => route.fulfill({ json: refusal }));
  await box.fill(" <b>Колется?</b>🙂 ");
  await send.click();
  await expect(page.getByRole("status", { name: "Загрузка" })).toHaveCount(0);
  // The box itself loses only the emoji. Outer blanks stay while she types and are cut off just
  // from what is sent.
  await expect(box).toHaveValue(" <b>Колется?</b> ");
  // Both clicks run in one go inside the page, with no chance for a redraw between them, so the
  // code itself must stop the second.
  await send.evaluate((button: HTMLElement) => [button.click(), button.click()]);
  await expect(page.getByRole("dialog")).toContainText("Мы получили ваш вопрос");
  // Skips the forbidden and the refused question. What remains has to be a single request despite
  // two clicks.
  expect(asked.slice(2)).toEqual([{ productCode: "M100102", purchaseAdvice: "<b>Колется?</b>" }]);

  const again = await openTab(shop, "M100102", "ВОПРОС", anna);
  // Compared as text: the tags she typed are shown as characters and not turned into bold type.
  await expect(again.entries.first()).toHaveText("ВОПРОС：<b>Колется?</b>");
});

test("a product without reviews and questions says so", async ({ shop }) => {
  const { page, pane } = await openTab(shop, "M100119", "ОТЗЫВЫ (0)");
  await expect(pane).toHaveText("Для этого товара пока нет отзывов.");
  await page.getByRole("tab", { name: "ВОПРОС" }).click();
  await expect(pane.getByText("Для этого товара пока нет вопросов.")).toBeVisible();
  await expect(pane.getByRole("heading")).toHaveCount(0);
});

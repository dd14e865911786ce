/** The order screens, as the roads through them read them. */
import type { Locator } from "@playwright/test";
import { annasOrder } from "../../demo/backend/orders/numbers";
import { button } from "./customer";
import { expect, type Shop } from "./road";

export function listOf(shop: Shop, frame = "my_order_form_frm") {
  const page = shop.screen(frame);
  const cards = page.getByRole("article");
  const count = page.getByRole("button", { name: /^Всего/ });
  return {
    page,
    cards,
    count,
    /** Unfolds the panel, lets `fill` set it, and searches. */
    async search(fill: () => Promise<unknown>) {
      if ((await count.getAttribute("aria-expanded")) === "false") await count.click();
      await fill();
      await button(page, /НАЙТИ|ПОИСК/).click();
    },
    /** Scrolls on until so many cards are there. */
    scrollTo: (many: number) =>
      expect(async () => {
        await page.locator("body").evaluate((body) => scrollTo(0, body.scrollHeight));
        expect(await cards.count()).toBe(many);
      }).toPass({ intervals: [100] }),
  };
}

/** Leaves only this one of Анна's orders in the list, and gives its card. */
export async function findOrder(shop: Shop, no: number): Promise<Locator> {
  const { page, cards, count, search } = listOf(shop);
  await search(() => page.getByRole("searchbox").fill(annasOrder(no)));
  await expect(count).toHaveText("Всего заказов：1");
  return cards;
}

export const openDetails = (card: Locator) => card.getByRole("button").first().click();

/** Answers the five questions of a review: four stars, the right size, best marks. */
export async function rate(card: Locator): Promise<void> {
  await button(card, "4 из 5").click();
  await card.getByRole("radio", { name: "Соответствует указанному" }).check();
  for (const name of ["МАТЕРИАЛ", "ДИЗАЙН", "КАЧЕСТВО"]) {
    await card.getByRole("group", { name }).getByRole("radio", { name: "5" }).check();
  }
}

/** Takes so many of the album's samples; the first time the phone asks for leave. */
export async function pickPhotos(shop: Shop, many: number): Promise<void> {
  const album = shop.page.getByRole("button", { name: /^Образец/ });
  await shop.page.getByRole("button", { name: "Разрешить", exact: true }).click();
  for (let at = 0; at < many; at++) await album.nth(at).click();
  await shop.page.getByRole("button", { name: "Готово" }).click();
}

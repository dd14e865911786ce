/** The records of after-sales, as the roads through them read them. */
import type { FrameLocator } from "@playwright/test";
import { answer, button, fact } from "./customer";
import { anna, type Opening, type Shop } from "./road";

const stems = {
  return: "see_after_sales_express",
  refund: "see_after_sales_only_refund",
  unshipped: "see_refund",
  exchange: "see_after_sales_exchange_goods",
};

type Kind = keyof typeof stems;

export function recordOf(shop: Shop, kind: Kind) {
  const page = shop.screen(`${stems[kind]}_frm`);
  return {
    page,
    title: shop.screen(`${stems[kind]}_win`).getByRole("heading"),
    arrow: button(shop.screen(`${stems[kind]}_win`), "Назад"),
    status: fact(page, kind === "exchange" ? "Exchange Status" : "Статус"),
    buttons: page.locator(".record-buttons").getByRole("button"),
  };
}

/** Opens one of Анна's records by itself. */
export async function openRecord(shop: Shop, kind: Kind, id: string, opening: Opening = {}) {
  await shop.enter({ open: `${stems[kind]}_win`, user: anna, id, ...opening });
  return recordOf(shop, kind);
}

/** Taps a button and says yes to its question. */
export async function confirmed(shop: Shop, page: FrameLocator, name: string, yes: string): Promise<void> {
  await button(page, name).click();
  await answer(shop, yes);
}

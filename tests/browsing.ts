/** What the roads through lists of products share. */
import type { FrameLocator, Locator } from "@playwright/test";
import { expect, type Shop } from "./road";

export const tileOf = (page: FrameLocator, name: string) => page.getByRole("article").filter({ hasText: name });

export const heartOf = (place: Locator) => place.getByRole("button", { name: "В Избранном" });

export const button = (page: FrameLocator | Locator, name: string) => page.getByRole("button", { name, exact: true });

export const scrollToEnd = (page: FrameLocator) =>
  page.locator("html").evaluate((root) => root.scrollTo(0, root.scrollHeight));

export const goBack = (shop: Shop, window: string) => button(shop.screen(window), "Назад").click();

/** The bodies that go to an address from now on. */
export function sentTo<T>(shop: Shop, address: string): T[] {
  const bodies: T[] = [];
  shop.page.on("request", (request) => request.url().includes(address) && bodies.push(request.postDataJSON()));
  return bodies;
}

/** What the host has been told by one kind of request, oldest first; the panel must be in view. */
export async function toldHost(requests: Locator, name: string): Promise<Record<string, unknown>[]> {
  const payloads = await requests
    .locator("summary")
    .filter({ hasText: ` ${name} ` })
    .locator("code")
    .allTextContents();
  return payloads.reverse().map((payload) => JSON.parse(payload));
}

export async function signInAs(shop: Shop, phone: string): Promise<void> {
  const page = shop.screen("login_frm");
  await page.getByLabel("Номер телефона").fill(phone);
  await page.getByLabel("Пароль", { exact: true }).fill("secret1");
  await button(page, "ВОЙТИ").click();
  // The app offers to keep the password.
  await shop.page.getByRole("button", { name: "Да", exact: true }).click();
  await expect(shop.page.locator('iframe[name="login_frm"]')).toHaveCount(0);
}

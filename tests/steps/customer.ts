/** What a customer does and sees on any screen. */
import type { FrameLocator, Locator, Page } from "@playwright/test";
import { middleOf } from "./drag";
import { expect, type Shop } from "./road";

export const button = (within: Page | FrameLocator | Locator, name: string | RegExp) =>
  within.getByRole("button", { name, exact: true });

/** The arrow in a window's header. */
export const goBack = (shop: Shop, window: string) => button(shop.screen(window), "Назад").click();

/** Waits until the app shows this text above its pages. */
export const toast = (shop: Shop, text: string) =>
  expect(shop.page.getByText(text).filter({ visible: true }).first()).toBeVisible();

/** Answers a dialog of the app, or a sheet of its host. */
export const answer = (shop: Shop, name: string) => button(shop.page, name).click();

export const toastOf = (shop: Shop, text: string) => shop.page.locator(".toasts").getByText(text);

export const fact = (page: FrameLocator, label: string) =>
  page.locator("dt", { hasText: new RegExp(`^${label}$`) }).locator("+ dd");

export const scrollToEnd = (page: FrameLocator) =>
  page.locator("html").evaluate((root) => root.scrollTo(0, root.scrollHeight));

export async function signInAs(shop: Shop, phone: string): Promise<void> {
  // Only then does the page beneath know that it is covered.
  await expect(shop.page.locator(".window.seen iframe[name=login_frm]")).toBeVisible();
  const page = shop.screen("login_frm");
  await page.getByLabel("Номер телефона").fill(phone);
  await page.getByLabel("Пароль", { exact: true }).fill("secret1");
  await button(page, "ВОЙТИ").click();
  // The app offers to keep the password.
  await answer(shop, "Нет");
  await expect(shop.page.locator('iframe[name="login_frm"]')).toHaveCount(0);
}

/** Two touches on one spot; between them, what the first has brought about has time to show. */
export async function doubleTap(shop: Shop, control: Locator, between: () => Promise<unknown>): Promise<void> {
  await control.click();
  await between();
  await shop.page.mouse.down({ clickCount: 2 });
  await shop.page.mouse.up({ clickCount: 2 });
}

/** Before `enter`: every click says that it is the first, as a touch has it on iOS. */
export const clicksOfIos = (shop: Shop) =>
  shop.page.addInitScript(() => Object.defineProperty(UIEvent.prototype, "detail", { get: () => 1 }));

/**
 * The same by a finger. By their own clock the touches are so many ms apart, however long the first one's work takes here;
 * and the second is made before that shows, as on a slow phone.
 */
export async function doubleTouch(
  shop: Shop,
  control: Locator,
  between: () => Promise<unknown>,
  apart = 300,
): Promise<void> {
  const touchPoints = [await middleOf(control)];
  const screen = await shop.page.context().newCDPSession(shop.page);
  const touch = async (timestamp: number) => {
    await screen.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints, timestamp });
    await screen.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [], timestamp });
  };
  const first = (Date.now() - apart) / 1000;
  await touch(first);
  await between();
  await touch(first + apart / 1000);
}

/** What the roads through the account share: the app's dialogs, the slider, and what the host has been told. */
import type { Locator, Page } from "@playwright/test";
import { expect, type Shop } from "./road";

export const toast = (shop: Shop, text: string) => expect(shop.page.getByText(text).last()).toBeVisible();

async function middleOf(knob: Locator) {
  // Waits until no cover lies over it.
  await knob.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await knob.boundingBox()) ?? {};
  return { x: x + width / 2, y: y + height / 2 };
}

/** Drags the knob by mouse, to the edge of the screen unless told. One step is a jump that no hand makes. */
export async function drag(page: Page, knob: Locator, { to = 385, steps = 8 } = {}): Promise<void> {
  const { y } = await middleOf(knob);
  await page.mouse.down();
  await page.mouse.move(to, y, { steps });
  await page.mouse.up();
}

export async function dragByFinger(page: Page, knob: Locator, over = [100, 180, 260, 385]): Promise<void> {
  const { x, y } = await middleOf(knob);
  const screen = await page.context().newCDPSession(page);
  await screen.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x, y }] });
  for (const to of over) {
    await screen.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints: [{ x: to, y }] });
  }
  await screen.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}

/** Opens a screen beside the host's panel, and gives the panel's list of requests. */
export async function enterWithPanel(shop: Shop, query: string): Promise<Locator> {
  await shop.page.setViewportSize({ width: 1300, height: 900 });
  await shop.page.goto(`/?${query}`);
  return shop.page.getByRole("list", { name: "Host requests" });
}

/** Reads the code off the notice on the phone, and puts the notice away. */
export async function readSms(shop: Shop): Promise<string> {
  const notice = shop.page.getByRole("button", { name: /Ваш код/ });
  const [code = ""] = /\d{6}/.exec(await notice.innerText()) ?? [];
  await notice.click();
  return code;
}

/** Drags of a knob or a row, by mouse and by finger. */
import type { Locator, Page } from "@playwright/test";
import type { Shop } from "./road";

export async function middleOf(knob: Locator) {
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

/** Reads the code off the notice on the phone, and puts the notice away. */
export async function readSms(shop: Shop): Promise<string> {
  const notice = shop.page.getByRole("button", { name: /Ваш код/ });
  const [code = ""] = /\d{6}/.exec(await notice.innerText()) ?? [];
  await notice.click();
  return code;
}

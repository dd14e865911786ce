/** The tiles of a list of products. */
import type { FrameLocator, Locator } from "@playwright/test";

export const tileOf = (page: FrameLocator, name: string) => page.getByRole("article").filter({ hasText: name });

export const heartOf = (place: Locator) => place.getByRole("button", { name: "В Избранном" });

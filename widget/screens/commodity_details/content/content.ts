/** What the content system adds to every product page, and the products that were opened before this one. */
import { type ReadonlySignal, signal } from "@preact/signals";
import type { CmsMobileConfig } from "../../../records/site";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { siteData } from "../../../script/backend/siteData";
import { type Block, readBlocks, readPageEntry } from "../../../shop/content/blocks";
import { currentConfig } from "../../../shop/content/currentConfig";
import type { Card } from "../../../shop/products/card";
import { recentCards, storedRecent } from "../../../shop/products/RecentlyViewed";
import { pushRecent } from "../../../shop/products/recent";
import { productCode } from "../product";

export const config = signal<CmsMobileConfig>();
export const blocks = signal<Block[]>([]);
/**
 * Undefined until rememberVisit has run; the list inside is a signal too, so its cards can change
 * without a new assignment here.
 */
export const recent = signal<ReadonlySignal<Card[]>>();

function rememberVisit(): void {
  // One call gives two lists: `shown` becomes the cards on this page, `kept` is stored with this
  // visit for later pages.
  const { shown, kept } = pushRecent(storedRecent(), productCode);
  app.shared.set("arrData", kept);
  recent.value = recentCards(shown);
}

/**
 * Each step needs the one before it, and a missing answer ends the chain. Without a configuration
 * the visit isn't noted either; without a page entry it is, but the blocks stay empty.
 */
export async function loadContent(): Promise<void> {
  if (!(await siteData.pictures())) return;
  config.value = await currentConfig();
  if (!config.value) return;
  rememberVisit();
  // The request takes the path as a list of its parts, hence the split; a missing entry makes the
  // whole expression undefined.
  const path = readPageEntry(config.value.pages?.["/home/mobile_L4_detail"])?.componentsPath.split("/");
  if (!path) return;
  const file = await newDataRequest(api.componentFile, { path, auth: false, typed: false, overlay: "none" });
  blocks.value = readBlocks(file);
}

import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import { siteData } from "../../../script/backend/siteData";
import { openInHost } from "../../../script/host";
import { settings } from "../../../script/settings";
import { type Block, isInDate, readBlocks, readPageEntry } from "../../../shop/content/blocks";
import { CmsBlock } from "../../../shop/content/CmsBlock";
import { getQueryValue, isWebAddress } from "../../../shop/content/links";
import { cart } from "../cartState";
import "./banner.css";

/** The start page keeps the cart's entry of the configuration fresh; the cart reads it only where there is none. */
async function pageEntry() {
  const page = app.shared.get("cartBanner") ?? (await siteData.mobileConfig())?.pages?.["/home/cart"];
  if (page) app.shared.set("cartBanner", page);
  return readPageEntry(page);
}

async function currentBanner(): Promise<Block | undefined> {
  const entry = await pageEntry();
  if (!entry || !isInDate(entry, Date.now())) return undefined;
  const blocks = readBlocks(await siteData.components(entry.componentsPath));
  return blocks.find(
    (block) => block.section === "section01" && block.kind === "banner" && isInDate(block, Date.now()),
  );
}

const banner = signal<Block>();
// At the start, and with every reply of the cart until there is one.
cart.subscribe(async () => {
  if (banner.peek()) return;
  const block = await currentBanner();
  if (block) banner.value = block;
});

function hrefClick(link: string): void {
  const key1 = getQueryValue("pid", link);
  if (key1) app.open("commodity_details_win", { key1 }, { as: `commodity_details_win${Date.now()}` });
  else openInHost(isWebAddress(link) ? link : settings.SHOP_SERVER_H5 + link);
}

/** What the content system shows below the lines, or below the notice that there are none. */
export function CartBanner() {
  const block = banner.value;
  if (!block) return null;
  return (
    <aside class="cart-banner">
      {block.name && <h2 class="heading">{block.name}</h2>}
      <CmsBlock block={block} target={block.link} onOpen={hrefClick} />
    </aside>
  );
}

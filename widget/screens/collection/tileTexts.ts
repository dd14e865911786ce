/*
 * Hands product tiles the collection's texts, with `Deadline` repeated as `jiezhi`.
 */
import { t } from "../../script/texts/ru_RU/collection";
import type { TileTexts } from "../../shop/products/tileView";

export const tileTexts: TileTexts = { ...t, jiezhi: t.Deadline };

/** Pictures: drawn when they are asked for, and sent as SVG under the addresses that photographs have. */
import { gzipSync } from "node:zlib";
import { rowOf } from "../../catalogue/goods";
import { bannerPicture, banners } from "../../catalogue/pictures/banners";
import { chartPicture, nameCard, swatch } from "../../catalogue/pictures/flat";
import { closeUps, clothOf, front, mainShots, outfit } from "../../catalogue/pictures/photographs";
import { seasonPicture } from "../../catalogue/pictures/season";
import { turnedView } from "../../catalogue/pictures/turned";
import type { Row } from "../../catalogue/row";
import { sizeChart } from "../../catalogue/sizeChart";

const largest = 1000;

/** Product pictures by the kind that their address names; what follows it are sizes, and last a colour or a number. */
const kinds: Record<string, (row: Row, last: string, size: number) => string | undefined> = {
  sku: (row, colour, size) => front(row, colour, size),
  main: (row, number, size) => mainShots(row)[Number(number) - 1]?.(size),
  chip: (row, colour) => swatch(clothOf(row, colour)),
  detail: (row, number, size) => closeUps(row)[Number(number) - 1]?.(size),
  model: (row, colour, size) => outfit(row, colour, size),
  turned: (row, name) => turnedView(row, Number(name.replace("0_", ""))),
  sizes: (row) => {
    const chart = sizeChart(row);
    return chart && chartPicture(chart);
  },
};

function draw(path: string[]): string {
  const last = (path.at(-1) ?? "").replace(/\.\w+$/, "");
  const at = path.findIndex((segment) => segment in kinds);
  const row = rowOf(path[at - 1] ?? "");
  const size = path.slice(at, -1).map(Number).find(Number.isInteger) ?? largest;
  const picture = row && kinds[path[at] ?? ""]?.(row, last, Math.min(size, largest));
  if (picture) return picture;
  if (last === "season") return seasonPicture();
  const banner = banners[last];
  return banner ? bannerPicture(banner) : nameCard(last);
}

/** The lines of a drawing are much alike: packed it is a fifth of its size. */
export function pictureAnswer(path: string[], accepted: string): Response {
  const headers = { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=3600", Vary: "Accept-Encoding" };
  const picture = draw(path);
  return accepted.includes("gzip")
    ? new Response(gzipSync(picture), { headers: { ...headers, "Content-Encoding": "gzip" } })
    : new Response(picture, { headers });
}

export const isPicture = (path: string[]): boolean => /\.(jpg|png)$/.test(path.at(-1) ?? "");

/** Weaves and prints: size of the piece that repeats, and what is on it. */
import type { Cloth, Texture } from "./cloth";

/**
 * Each string continues an opened `<pattern` tag: it must begin with the attributes and close the
 * bracket itself, while the pen adds the id before and the end tag after. The marks lie over the
 * base colour, which shows between them.
 */
export const textures: Record<Texture, (cloth: Cloth) => string> = {
  knit: ({ shade, light }) =>
    `width="12" height="11"><path d="M0 1L6 8L12 1" fill="none" stroke="${shade}" stroke-width="2" opacity=".42"/><path d="M0 5L6 12L12 5" fill="none" stroke="${light}" stroke-width="1.4" opacity=".3"/>`,
  rib: ({ shade }) => `width="11" height="20"><path d="M3 0V20" stroke="${shade}" stroke-width="3.4" opacity=".5"/>`,
  wool: ({ shade, light }) =>
    `width="23" height="19"><path d="M2 4l5 1M13 2l4 2M8 11l5-1M18 14l4 1M3 16l4-1" stroke="${shade}" stroke-width="1.6" opacity=".3"/><path d="M9 6l4 1M1 10l4-1M15 9l4 1M11 16l4 1" stroke="${light}" stroke-width="1.4" opacity=".28"/>`,
  // The two dots are 19 apart both ways, half of the 38 of the tile, so the staggered rows go on
  // evenly across its edges.
  dots: () =>
    `width="38" height="38"><g fill="#fff" opacity=".85"><circle cx="9" cy="9" r="3.4"/><circle cx="28" cy="28" r="3.4"/></g>`,
  flowers: ({ seam }) =>
    `width="92" height="84"><g fill="#fff6e6" opacity=".92"><path d="M22 12c6-7 12 0 7 5 8 1 6 10-1 8 1 8-8 9-9 1-6 5-12-2-6-6-8-2-4-11 3-8-1-6 3-7 6 0z"/><path d="M68 52c5-6 10 0 6 4 7 1 5 9-1 7 1 7-7 8-8 1-5 4-10-2-5-5-7-2-3-9 3-7-1-5 2-6 5 0z"/></g><g fill="#e9b04a"><circle cx="21" cy="19" r="3"/><circle cx="67" cy="58" r="2.6"/></g><path d="M44 26q8 4 6 12M6 60q9-1 12 8M84 12q-6 4-4 12" fill="none" stroke="${seam}" stroke-width="3" stroke-linecap="round" opacity=".7"/>`,
  stripes: () => `width="22" height="40"><path d="M6 0V40" stroke="#fdfcfa" stroke-width="9"/>`,
  // The band covers y = 4 to 24 of 56, which leaves 36 of the base colour.
  hoops: () => `width="40" height="56"><path d="M0 14H40" stroke="#fbf6ec" stroke-width="20"/>`,
};

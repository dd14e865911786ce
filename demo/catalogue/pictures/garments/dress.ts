/** A wrap dress with flutter sleeves, a tied waist and a wide skirt. */
import type { Cloth } from "../cloth";
import { fold, whole } from "../outline";
import type { Pen } from "../pen";

const sleeve =
  "M96 274C128 278 152 292 168 318C190 356 206 404 212 452C192 470 150 474 118 460C112 430 110 396 104 360Z";
/**
 * An open half outline for whole, with no closing Z, while the sleeve above is closed for pair.
 * Its top at y 590 to 596 meets the lower edge of the bodice.
 */
const skirt =
  "M0 596L97 590C112 660 146 760 176 880C206 1000 232 1100 250 1186C222 1214 190 1196 160 1216C126 1236 96 1206 62 1226C40 1236 20 1230 0 1224";

export function dress(pen: Pen, cloth: Cloth): string {
  const back = pen.inside("M-66 262C-30 300 30 300 66 262C50 250 30 246 0 246C-30 246 -50 250 -66 262Z", cloth, 16);
  const sleeves = pen.pair(sleeve, cloth, {
    folds: [fold(128, 300, 150, 380, 140, 470, 9), fold(150, 300, 186, 380, 184, 466, 8)],
    lights: [fold(140, 300, 172, 380, 164, 470, 8)],
  });
  const full = pen.part(whole(skirt), cloth, {
    folds: [
      fold(-70, 600, -120, 860, -178, 1210, 16),
      fold(-34, 600, -60, 900, -84, 1220, 20),
      fold(14, 600, 10, 900, 24, 1230, 17),
      fold(52, 600, 84, 900, 118, 1222, 20),
      fold(84, 620, 150, 900, 206, 1204, 13),
    ],
    lights: [
      fold(-52, 610, -94, 880, -130, 1220, 15),
      fold(-8, 610, -26, 900, -34, 1230, 14),
      fold(36, 610, 50, 900, 74, 1224, 13),
      fold(72, 640, 120, 900, 164, 1210, 12),
    ],
    depth: 26,
  });
  // The panel that ends up underneath: it runs from the neck at x 64 across the centre to x -40 at
  // the waist.
  const under = pen.part(
    "M64 262C90 266 116 276 138 292C126 330 122 372 130 408C130 470 108 530 96 592L-40 596L-16 470Z",
    cloth,
    {
      folds: [fold(122, 420, 60, 470, 20, 560, 10), fold(104, 540, 50, 560, -10, 590, 8)],
    },
  );
  // Crosses the other way, from x -64 to x 78 at the waist, and overlaps the panel before it.
  // Being painted later makes this one the front of the wrap.
  const over = pen.part(
    "M-64 262C-90 266 -116 276 -138 292C-126 330 -122 372 -130 408C-130 470 -108 530 -96 592L78 596C60 540 14 440 -64 262Z",
    cloth,
    {
      folds: [
        fold(-124, 420, -60, 500, 40, 590, 12),
        fold(-112, 500, -50, 550, 10, 596, 9),
        fold(-90, 290, -80, 380, -30, 470, 8),
      ],
      lights: [fold(-118, 460, -60, 530, 24, 594, 8), fold(-104, 310, -96, 380, -70, 440, 9)],
    },
  );
  // Spans roughly y 580 to 625, which covers the join between bodice and skirt.
  const belt = pen.part("M-100 580C-40 592 40 592 100 580L102 616C40 628 -40 628 -102 616Z", cloth, { depth: 14 });
  // The two hanging tails come first, then the two loops over their tops, and the small knot last,
  // where their ends meet.
  const ribbons =
    pen.part("M70 604C96 660 92 740 110 820L84 830C70 750 66 680 56 610Z", cloth, { depth: 12 }) +
    pen.part("M62 606C66 680 48 740 50 800L26 796C26 730 40 670 44 606Z", cloth, { depth: 12 }) +
    pen.part("M62 600C84 560 130 566 126 592C122 618 84 616 62 604Z", cloth, { depth: 12 }) +
    pen.part("M60 600C40 566 2 572 6 596C10 618 42 614 60 604Z", cloth, { depth: 12 }) +
    pen.part("M48 590C56 584 70 584 76 592C78 602 76 612 70 616C60 618 50 616 47 610Z", cloth, { depth: 8 });
  // This order is the layering from back to front. The belt has to follow the skirt and both
  // panels, or the waist join would show.
  return back + sleeves + full + under + over + belt + ribbons;
}

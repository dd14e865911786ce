/** Trousers, shorts and skirts. */
import type { Cloth } from "../cloth";
import { fold, whole } from "../outline";
import { button, line, type Pen, stitches } from "../pen";

/**
 * Painted after the legs by its callers, because later SVG markup covers earlier markup: the
 * band's lower edge dips to about y 629 at the centre and hides the leg outlines, which start
 * there at y 622.
 */
const waistband = (pen: Pen, cloth: Cloth): string =>
  pen.part("M-104 584C-40 596 40 596 104 584L108 620C40 632 -40 632 -108 620Z", cloth, { depth: 10 }) +
  pen.pair("M62 580L76 579L78 630L64 631Z", cloth, { depth: 5 });

/**
 * Goes first in a garment, so that the band painted later covers its lower edge.
 */
const insideWaist = (pen: Pen, cloth: Cloth): string =>
  pen.inside("M-104 584C-40 562 40 562 104 584C40 598 -40 598 -104 584Z", cloth, 12);

function fly(cloth: Cloth): string {
  return line("M0 622V800", cloth) + stitches("M30 628C32 700 28 760 2 786", cloth) + button(0, 608, "#e9e2d4", 8);
}

export function trousers(pen: Pen, cloth: Cloth): string {
  // One leg as a closed outline that starts and ends on the centre line x = 0; pen.pair supplies
  // the other. Lines and stitches drawn outside pair have to spell out both sides, hence the paths
  // with 50 and -50 at the hem.
  const leg =
    "M0 622L108 618C138 680 156 740 160 800C166 1020 160 1260 158 1476C126 1490 84 1492 50 1484C44 1280 36 1040 12 830L0 820Z";
  return (
    insideWaist(pen, cloth) +
    pen.pair(leg, cloth, {
      folds: [
        fold(4, 800, 50, 820, 130, 790, 9),
        fold(8, 826, 50, 870, 126, 880, 8),
        fold(40, 1130, 80, 1150, 134, 1120, 9),
        fold(42, 1180, 80, 1210, 128, 1196, 8),
        fold(44, 1420, 80, 1440, 122, 1424, 7),
      ],
      lights: [fold(84, 700, 106, 1000, 104, 1460, 14)],
      depth: 38,
    }) +
    fly(cloth) +
    line("M108 626C96 668 78 700 52 716", cloth) +
    line("M-108 626C-96 668 -78 700 -52 716", cloth) +
    stitches("M50 1462C84 1470 126 1468 158 1454M-50 1462C-84 1470 -126 1468 -158 1454", cloth) +
    waistband(pen, cloth)
  );
}

export function shorts(pen: Pen, cloth: Cloth): string {
  const leg =
    "M0 622L108 618C136 680 152 740 156 800C160 880 164 960 166 1030C120 1046 70 1050 30 1044C28 980 22 890 10 830L0 820Z";
  // The flap at y 812 follows the pocket that starts at y 820, so it lies over the top edge. The
  // cord comes after the waistband because it starts at y 616, inside the band, and would
  // otherwise be covered.
  return (
    insideWaist(pen, cloth) +
    pen.pair(leg, cloth, {
      folds: [
        fold(4, 800, 60, 820, 140, 790, 9),
        fold(12, 840, 60, 900, 140, 920, 9),
        fold(70, 860, 84, 940, 90, 1040, 10),
      ],
      lights: [fold(104, 700, 120, 860, 120, 1030, 14)],
      depth: 36,
    }) +
    fly(cloth) +
    pen.pair("M96 830L160 820L164 916C140 922 118 922 98 918Z", cloth, { depth: 8 }) +
    pen.pair("M92 822L162 812L163 842L94 852Z", cloth, { depth: 8 }) +
    line("M108 626C96 668 78 700 52 716M-108 626C-96 668 -78 700 -52 716", cloth) +
    stitches("M32 1022C80 1030 130 1026 166 1012M-32 1022C-80 1030 -130 1026 -166 1012", cloth) +
    waistband(pen, cloth) +
    `<path d="M-8 616C-16 650 -10 680 -18 706M8 616C20 640 14 672 24 696" fill="none" stroke="#f2ede2" stroke-width="6" stroke-linecap="round"/>`
  );
}

export function skirt(pen: Pen, cloth: Cloth): string {
  const body =
    "M0 616L100 610C126 680 168 860 214 1120C196 1136 176 1116 158 1130C138 1144 118 1122 98 1138C76 1150 60 1128 40 1142C26 1150 12 1140 0 1136";
  // Thirteen positions from -1 to 1 in steps of a sixth, with 0 at the centre.
  const pleats = Array.from({ length: 13 }, (_, i) => i / 6 - 1);
  // Scales a position by 92 at the waist, 130 midway and 208 at the hem, so the pleats fan out:
  // 0.5 gives x 46, 65 and 104. The lines in over repeat these factors and heights, so change both
  // together.
  const pleat = (at: number, width: number) => fold(at * 92, 612, at * 130, 840, at * 208, 1146, width);
  return (
    insideWaist(pen, cloth) +
    pen.part(whole(body), cloth, {
      folds: pleats.map((at) => pleat(at, 10)),
      lights: pleats.map((at) => pleat(at + 0.075, 6)),
      over: line(
        pleats
          .map((at) => `M${Math.round(at * 92)} 612Q${Math.round(at * 130)} 840 ${Math.round(at * 208)} 1146`)
          .join(""),
        cloth,
        1.6,
      ),
      depth: 24,
    }) +
    pen.part(
      "M-100 580C-40 592 40 592 100 580L104 622C40 634 -40 634 -104 622Z",
      { ...cloth, texture: "rib" },
      { depth: 10 },
    )
  );
}

/** Somebody who wears the clothes. Pictures are cut below the eyes: the clothes are what counts. */
import { type Cloth, cloth } from "./cloth";
import { fold, otherSide, whole } from "./outline";
import type { Pen } from "./pen";

interface Person {
  skin: string;
  hair: string;
  man: boolean;
}

export const woman: Person = { skin: "#eec4a8", hair: "#7a4c33", man: false };
export const man: Person = { skin: "#dba988", hair: "#3a2a21", man: true };

/**
 * Runs down one side only, from the axis at x = 0 and back to it; `whole` makes the full outline
 * of it. Both ends have to stay on the axis.
 */
const trunk = whole(
  "M0 140L36 140C36 220 38 252 60 266C90 276 122 284 142 298C140 350 132 400 122 440C116 510 88 550 84 600C92 660 120 710 122 770L0 790",
);
/**
 * One arm, at positive x, which `body` hands to `pen.pair`. The finger lines in `body` are drawn
 * for this hand, between y 856 and 916, so a change to the arm means a change to them.
 */
const arm =
  "M104 282C140 286 166 300 178 336C194 420 214 510 230 594C242 660 252 730 257 784C268 802 276 826 277 850C278 874 272 898 262 914C257 920 251 916 251 908L247 872C243 852 240 842 238 832C236 846 233 858 227 862C220 864 218 854 220 840C222 822 226 806 233 790C218 720 204 660 194 604C178 530 156 470 132 420Z";
/**
 * The top reaches up to y 760, above the lower edge of the trunk, and the foot ends at 1500, below
 * the upper edge of the shoes. These overlaps keep gaps from showing at the joins.
 */
const leg =
  "M16 800L122 760C128 860 122 1020 108 1130C116 1210 110 1290 96 1380C90 1420 86 1460 86 1500L54 1500C54 1460 50 1420 46 1370C38 1280 40 1210 48 1130C44 1020 42 920 22 830Z";

/**
 * Unlike the trunk, both faces are full outlines with left and right written out, so a change on
 * one side must be repeated on the other. Lips and nose come after the face, which would cover
 * them otherwise.
 */
function head(pen: Pen, { skin, man: isMan }: Person): string {
  const face = isMan
    ? "M0 40C50 40 66 72 64 112C64 158 42 206 0 208C-42 206 -64 158 -64 112C-66 72 -50 40 0 40Z"
    : "M0 40C48 40 60 76 58 112C58 156 32 204 0 205C-32 204 -58 156 -58 112C-60 76 -48 40 0 40Z";
  const lips = isMan
    ? `<path d="M-16 168C-6 165 6 165 16 168C8 174 -8 174 -16 168Z" fill="#b97a66"/>`
    : `<path d="M-17 166C-8 160 -3 161 0 163C3 161 8 160 17 166C9 177 -9 177 -17 166Z" fill="#c4574f"/><path d="M-16 166C-6 168 6 168 16 166" stroke="#8e3a36" stroke-width="1.6" fill="none"/>`;
  // Takes the seam tone of the skin, so the line suits either person.
  const nose = `<path d="M-8 140C-4 145 4 145 8 140" fill="none" stroke="${cloth(skin).seam}" stroke-width="2.4" stroke-linecap="round" opacity=".6"/>`;
  return pen.part(face, cloth(skin), { depth: 16 }) + lips + nose;
}

/** Long hair, thrown back. */
const longHair = (pen: Pen, hair: Cloth): string =>
  pen.part(
    "M0 0C66 0 90 60 88 130C88 190 112 230 106 286C96 330 60 350 30 350L-30 350C-60 350 -96 330 -106 286C-112 230 -88 190 -88 130C-90 60 -66 0 0 0Z",
    hair,
    {
      folds: [fold(-70, 100, -72, 200, -80, 340, 8), fold(70, 100, 72, 200, 80, 340, 8)],
      lights: [fold(-82, 100, -86, 200, -94, 330, 6), fold(82, 100, 86, 200, 94, 330, 6)],
      depth: 20,
    },
  );

/**
 * What comes later covers what came before. Long hair, for the woman only, lies behind everything;
 * the trunk covers the tops of legs and arms; finger lines follow the arms they lie on; and the
 * head comes last, to hide the top of the neck.
 */
export function body(pen: Pen, person: Person): string {
  const skin = cloth(person.skin);
  // Three strokes for one hand; `otherSide` supplies the strokes for the other.
  const fingers = "M251 908L246 862M259 915L256 862M267 904L265 860";
  const hands = `<path d="${fingers}${otherSide(fingers)}" fill="none" stroke="${skin.seam}" stroke-width="2.4" stroke-linecap="round" opacity=".5"/>`;
  const collarbones = `<path d="M-88 292C-50 290 -26 300 -12 312M88 292C50 290 26 300 12 312" fill="none" stroke="${skin.seam}" stroke-width="3" stroke-linecap="round" opacity=".35"/>`;
  return (
    (person.man ? "" : longHair(pen, cloth(person.hair))) +
    pen.pair(leg, skin, { depth: 20 }) +
    pen.pair(arm, skin, { depth: 20 }) +
    hands +
    pen.part(trunk, skin, { depth: 16, folds: [fold(-40, 206, 0, 232, 40, 206, 12)] }) +
    collarbones +
    head(pen, person)
  );
}

/** A plain top under a coat; only its front shows. */
export const underCoat = (pen: Pen, colour: string): string =>
  pen.part("M-64 270C-50 306 -30 318 0 318C30 318 50 306 64 270L100 284L90 640H-90L-100 284Z", cloth(colour, "rib"), {
    depth: 12,
  });

/** Plain shoes, seen from the front. */
export const shoes = (pen: Pen): string =>
  pen.pair(
    "M46 1474C60 1466 80 1466 92 1474C98 1510 112 1540 112 1570C104 1592 52 1592 42 1572C40 1540 44 1506 46 1474Z",
    cloth("#f4f0e8"),
    { depth: 14 },
  ) + pen.pair("M40 1562C60 1574 94 1574 114 1560L114 1582C100 1598 52 1598 42 1584Z", cloth("#faf8f3"), { depth: 6 });

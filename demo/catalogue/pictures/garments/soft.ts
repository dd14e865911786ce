/** Soft things: a baby's romper and a blanket. */
import type { Cloth } from "../cloth";
import { fold, whole } from "../outline";
import { line, type Pen, stitches } from "../pen";

export function romper(pen: Pen, cloth: Cloth): string {
  // Fixed colours for the neckband, cuffs and feet, which therefore stay the same whatever cloth
  // is passed in.
  const plain: Cloth = { base: "#f8f4ec", shade: "#d9d0c0", light: "#ffffff", seam: "#b3a890", inside: "#cfc5b2" };
  // An open half for whole that includes one leg: it runs down the outside to y 930 and back up
  // the inner leg to the centre at y 744.
  const body =
    "M0 330C34 328 60 306 70 270L150 296C146 340 146 380 152 420C168 500 178 580 182 660C190 730 200 790 208 850C212 900 186 928 150 930C112 930 92 908 90 876C84 820 60 760 0 744";
  const sleeve =
    "M140 292L150 296C196 316 236 380 262 470C272 510 276 540 276 560C256 580 230 584 204 576C196 530 178 470 150 430C144 380 140 336 140 292Z";
  // Spaced 58 apart except the last gap of 56, which keeps the lowest snap above the crotch at y
  // 744.
  const snaps = [372, 430, 488, 546, 604, 662, 718]
    .map((y) => `<circle cx="0" cy="${y}" r="8" fill="#fffdf8" stroke="${cloth.seam}" stroke-width="2"/>`)
    .join("");
  // Feet and neckband are painted after the body to cover its leg ends and neck edge. The snaps
  // have a radius of 8 and fit between the two lines at x -16 and 16. The light patch uses
  // relative commands after its first point, so changing that point alone moves it.
  return (
    pen.inside("M-70 268C-36 280 36 280 70 268C66 314 40 338 0 338C-40 338 -66 314 -70 268Z", plain, 18) +
    pen.pair(sleeve, cloth, {
      folds: [fold(160, 330, 200, 430, 230, 570, 10)],
      lights: [fold(170, 330, 230, 420, 250, 550, 10)],
      depth: 36,
    }) +
    pen.pair("M200 556C226 568 254 564 278 546L282 586C260 604 232 608 208 600Z", plain, { depth: 10 }) +
    pen.part(whole(body), cloth, {
      folds: [
        fold(150, 430, 100, 500, 60, 600, 10),
        fold(-150, 430, -100, 500, -60, 600, 10),
        fold(10, 748, 90, 740, 180, 700, 12),
        fold(-10, 748, -90, 740, -180, 700, 12),
        fold(100, 850, 150, 830, 206, 850, 10),
        fold(-100, 850, -150, 830, -206, 850, 10),
      ],
      lights: [fold(-80, 400, -100, 560, -90, 700, 30), fold(80, 400, 96, 540, 90, 680, 22)],
      depth: 48,
    }) +
    pen.pair("M94 884C130 900 176 900 209 880C206 914 184 930 150 930C116 930 98 914 94 884Z", plain, { depth: 12 }) +
    line("M-16 336V742M16 336V742", cloth, 2) +
    snaps +
    pen.part(
      "M-76 266C-64 306 -38 324 0 324C38 324 64 306 76 266L92 274C82 322 46 344 0 344C-46 344 -82 322 -92 274Z",
      plain,
      { depth: 8 },
    ) +
    `<path d="M-92 482c12-22 46-16 44 10-2 20-26 32-44 48-18-16-42-28-44-48-2-26 32-32 44-10z" fill="#fffaf0" opacity=".92"/>`
  );
}

/**
 * Hangs four strands from the point x, y. They are drawn twice: first wider, 2 units longer and
 * half transparent in the seam colour, then in the base colour, which leaves a thin dark rim. The
 * circle is last because it reaches y + 21 and hides the strand tops at y + 16.
 */
const tassel = (x: number, y: number, cloth: Cloth) =>
  `<path d="M${x - 9} ${y + 16}L${x - 13} ${y + 70}M${x - 3} ${y + 16}L${x - 4} ${y + 74}M${x + 3} ${y + 16}L${x + 4} ${y + 74}M${x + 9} ${y + 16}L${x + 13} ${y + 70}" stroke="${cloth.seam}" stroke-width="8" stroke-linecap="round" opacity=".5"/><path d="M${x - 9} ${y + 16}L${x - 13} ${y + 68}M${x - 3} ${y + 16}L${x - 4} ${y + 72}M${x + 3} ${y + 16}L${x + 4} ${y + 72}M${x + 9} ${y + 16}L${x + 13} ${y + 68}" stroke="${cloth.base}" stroke-width="6" stroke-linecap="round"/><circle cx="${x}" cy="${y + 8}" r="13" fill="${cloth.base}" stroke="${cloth.seam}" stroke-width="2"/>`;

/** Folded twice, its edge with the tassels on top. */
export function blanket(pen: Pen, plain: Cloth): string {
  const cloth: Cloth = { ...plain, texture: "knit" };
  // Nine x positions from -320 to 320, used for the tassels.
  const diamonds = Array.from({ length: 9 }, (_, i) => -320 + i * 80);
  // Each x gives two crossing diagonals, 480 wide and 480 high. The list starts far left, at -800,
  // because the diagonal leaning back from x + 480 then begins at -320 and still covers the upper
  // left corner.
  const lattice = Array.from({ length: 17 }, (_, i) => -800 + i * 80)
    .map((x) => `M${x} -300L${x + 480} 180M${x + 480} -300L${x} 180`)
    .join("");
  // Three layers from the bottom up, each leaving a strip of the one below in view; the lowest
  // takes the shade as its base colour to look darker. Tassels follow the curved front edge: x 0
  // gives y 110, x 160 gives 105 and x 320 gives 92.
  return (
    pen.part(
      "M-312 60C-330 90 -334 190 -310 214C-100 236 100 236 310 214C334 190 330 90 312 60Z",
      { ...cloth, base: cloth.shade },
      { depth: 26 },
    ) +
    pen.part("M-318 20C-340 50 -342 130 -318 156C-100 178 100 178 318 156C342 130 340 50 318 20Z", cloth, {
      depth: 30,
      folds: [fold(-320, 150, 0, 176, 320, 150, 9)],
    }) +
    pen.part(
      "M-300 -290C-100 -304 100 -304 300 -290C326 -270 330 70 314 96C100 118 -100 118 -314 96C-330 70 -326 -270 -300 -290Z",
      cloth,
      {
        over: `<path d="${lattice}" stroke="${cloth.shade}" stroke-width="15" opacity=".6"/><path d="${lattice}" stroke="${cloth.light}" stroke-width="7" opacity=".9" transform="translate(-4 -5)"/>`,
        folds: [fold(-300, 86, 0, 112, 300, 86, 10), fold(-120, -290, -100, -100, -130, 90, 14)],
        lights: [fold(-290, -260, 0, -280, 290, -260, 14)],
        depth: 48,
      },
    ) +
    diamonds.map((x) => tassel(x, 92 + Math.round(18 - (x * x) / 5600), cloth)).join("") +
    stitches("M-312 84C-100 104 100 104 312 84", cloth)
  );
}

/** Tops that are pulled over the head: T-shirt, vest, polo, sweatshirt and jumper. */
import type { Cloth } from "../cloth";
import { fold, whole } from "../outline";
import { button, line, type Pen, stitches } from "../pen";

/** The back of a garment as it shows through the opening for the head, with its label. */
function insideBack(pen: Pen, cloth: Cloth): string {
  // The outline reaches well above and below the opening. The garment's front, drawn later, hides
  // the lower part.
  const back = pen.inside("M-70 264C-36 274 36 274 70 264C68 312 40 338 0 338C-40 338 -68 312 -70 264Z", cloth, 22);
  // A pen made for a worn garment returns an empty string from `inside`. The label is plain markup
  // that the pen knows nothing of, so without this early return it would lie on the wearer's neck.
  if (!back) return "";
  const band = pen.inside("M-74 265C-36 274 36 274 74 265L66 280C34 290 -34 290 -66 280Z", cloth, 8, cloth.shade);
  return `${back}${band}<path d="M-15 281h30v20h-30z" fill="#f7f4ee"/><path d="M-9 289h18M-6 294h12" stroke="#8a8176" stroke-width="1.6"/>`;
}

/**
 * A closed ring, so it goes to `pen.part` without `whole`. At the middle it runs from y = 320 to
 * 338 and so covers the bodice's neck edge at 326.
 */
const crewNeck =
  "M-66 263C-58 302 -34 320 0 320C34 320 58 302 66 263L82 268C74 318 42 338 0 338C-42 338 -74 318 -82 268Z";
/**
 * Right half only. It has to start and end on x = 0, because `whole` mirrors it and carries on
 * from the last point.
 */
const bodice =
  "M0 326C40 326 66 306 74 266L176 300C164 340 154 382 156 432C160 560 158 690 160 800C108 812 50 814 0 814";
/**
 * The inner edge, at x = 152 to 155, lies a little inside the bodice's side. The bodice is drawn
 * later and hides the join.
 */
const shortSleeve =
  "M152 316L176 300C216 336 254 400 282 474C262 498 234 512 206 518C192 486 172 456 155 436C152 388 152 350 152 316Z";
const longSleeve =
  "M152 293L176 300C214 340 232 430 246 540C256 630 268 712 274 782C256 794 236 796 216 792C206 690 184 540 155 440C152 388 154 334 152 293Z";

/**
 * Shared by every top here. The pen cuts the shapes off at the outline, so they may fit bodies of
 * different widths. The first fold bends through (83, 474) on one side and (97, 486) on the other,
 * which makes it about 9 wide in the middle.
 */
const bodyFolds = {
  folds: [
    fold(150, 440, 90, 480, 40, 560, 9),
    fold(-150, 440, -100, 500, -60, 600, 9),
    fold(140, 640, 60, 690, -30, 700, 9),
    fold(-146, 690, -90, 740, -20, 760, 8),
    fold(120, 330, 100, 400, 106, 470, 8),
    fold(-120, 330, -104, 400, -108, 460, 8),
  ],
  lights: [fold(-70, 360, -84, 540, -66, 740, 34), fold(76, 380, 92, 500, 80, 620, 20)],
  depth: 30,
};

/**
 * `over` is the hem of the right sleeve only; the pen mirrors it for the left. It lies below the
 * folds, so their shade falls on it too.
 */
const shortRelief = (over: string) => ({
  folds: [fold(168, 330, 200, 410, 240, 496, 9), fold(160, 430, 190, 430, 236, 410, 7)],
  lights: [fold(186, 330, 232, 400, 256, 470, 8)],
  over,
});

export function tshirt(pen: Pen, cloth: Cloth): string {
  const sleeves = pen.sleeves(shortSleeve, cloth, shortRelief(stitches("M270 462C250 486 226 500 200 506", cloth)), 14);
  // Later markup covers earlier: the bodice hides the sleeves' inner edges, then the ring hides
  // the bodice's neck edge.
  return (
    insideBack(pen, cloth) +
    sleeves +
    pen.part(whole(bodice), cloth, bodyFolds) +
    pen.part(crewNeck, cloth, { depth: 10 }) +
    stitches("M-158 788C-60 802 60 802 158 788", cloth)
  );
}

export function polo(pen: Pen, cloth: Cloth): string {
  const placket = pen.part("M-19 300H19V470C8 474 -8 474 -19 470Z", cloth, { depth: 10 });
  const collar = pen.pair(
    "M0 312C18 296 44 272 58 246C74 250 88 262 94 276C84 306 64 334 40 350C24 342 10 328 0 312Z",
    cloth,
    { depth: 14, lights: [fold(20, 318, 50, 300, 78, 268, 5)] },
  );
  const buttons = [350, 396, 442].map((y) => button(0, y, "#f4efe6", 6)).join("");
  // The inner collar must come after the placket, whose top it meets, and before the two wings. On
  // a worn garment it is empty and only the wings remain.
  return (
    insideBack(pen, cloth) +
    pen.sleeves(shortSleeve, cloth, shortRelief(line("M272 450C252 476 226 490 196 496", cloth)), 14) +
    pen.part(whole(bodice), cloth, bodyFolds) +
    placket +
    pen.inside(
      "M-58 246C-30 262 30 262 58 246C64 256 64 268 58 276C30 290 -30 290 -58 276C-64 268 -64 256 -58 246Z",
      cloth,
      8,
      cloth.shade,
    ) +
    collar +
    buttons
  );
}

export function vest(pen: Pen, cloth: Cloth): string {
  const body =
    "M0 396C44 394 68 350 76 262L116 272C112 340 118 400 150 446C154 560 152 690 154 800C104 812 50 814 0 814";
  // The front's neck goes down to y = 396, too deep for `insideBack`. This piece shows from 356
  // and ends at 400, so no gap opens at the middle.
  const back = pen.inside("M-78 264C-60 330 -40 356 0 356C40 356 60 330 78 264L90 300L60 400H-60L-90 300Z", cloth, 14);
  return (
    back +
    pen.part(whole(body), { ...cloth, texture: "rib" }, bodyFolds) +
    line("M-84 265C-76 360 -50 408 0 408C50 408 76 360 84 265", cloth) +
    stitches("M-154 786C-60 800 60 800 154 786", cloth)
  );
}

/**
 * A copy, so the caller's cloth keeps its own texture. Any print gives way to the ribs.
 */
const ribbed = (cloth: Cloth): Cloth => ({ ...cloth, texture: "rib" });

export function sweatshirt(pen: Pen, cloth: Cloth): string {
  const body =
    "M0 326C40 326 66 306 74 266L178 300C166 340 160 382 162 432C170 560 172 680 168 760C108 768 50 770 0 770";
  // `pair` instead of `sleeves` keeps long sleeves in place on a person. Cuffs and hem band follow
  // the pieces they finish and overlap their ends by a few units.
  return (
    insideBack(pen, cloth) +
    pen.pair(longSleeve, cloth, {
      folds: [
        fold(170, 340, 196, 470, 214, 600, 10),
        fold(180, 560, 220, 560, 250, 590, 9),
        fold(196, 640, 230, 650, 262, 640, 8),
        fold(204, 720, 240, 730, 268, 716, 8),
      ],
      lights: [fold(190, 340, 228, 480, 244, 720, 10)],
    }) +
    pen.pair("M214 780C236 788 258 786 276 776L280 834C262 842 240 842 222 838Z", ribbed(cloth), { depth: 10 }) +
    pen.part(whole(body), cloth, bodyFolds) +
    pen.part("M-170 756C-60 770 60 770 170 756L164 816C60 828 -60 828 -164 816Z", ribbed(cloth), { depth: 12 }) +
    pen.part(crewNeck, ribbed(cloth), { depth: 10 }) +
    stitches("M0 342L-16 366H16Z", cloth)
  );
}

/** Twisted cables from top to bottom, beside one another. */
function cables(xs: number[], top: number, turns: number, cloth: Cloth): string {
  // One turn is 46 high. The first strand runs unbroken from x = 0 to 30; the second comes back
  // from 30 to 0 with a gap where it passes behind. It ends at (0, 46), just where the next repeat
  // starts.
  const twist = "c0 22 30 22 30 46m0 -46c0 14 -9 18 -12 21m-6 5c-5 4 -12 8 -12 20";
  const paths = xs.map((x) => `M${x - 15} ${top}${twist.repeat(turns)}`).join("");
  const edges = xs.map((x) => `M${x - 26} ${top}v${turns * 46}M${x + 26} ${top}v${turns * 46}`).join("");
  return (
    `<defs><path id="cables" d="${paths}"/></defs><path d="${edges}" stroke="${cloth.shade}" stroke-width="6" opacity=".5"/>` +
    `<g fill="none"><use href="#cables" stroke="${cloth.shade}" stroke-width="7" opacity=".75"/><use href="#cables" x="-5" y="-2" stroke="${cloth.light}" stroke-width="3" opacity=".8"/></g>`
  );
}

export function jumper(pen: Pen, plain: Cloth): string {
  const cloth: Cloth = { ...plain, texture: "knit" };
  const body =
    "M0 330C44 330 72 308 82 268L192 312C176 350 168 390 170 446C182 560 184 660 176 744C108 754 50 756 0 756";
  const sleeve =
    "M164 302L192 312C236 354 262 450 280 550C292 630 292 700 286 766C264 778 238 780 218 776C208 700 196 560 168 452C164 396 166 346 164 302Z";
  // The cables run from y = 300 to 300 + 10 × 46 = 760, past both ends of the body, and are
  // clipped there. `depth` must follow the spread, or the 30 of `bodyFolds` would win.
  return (
    insideBack(pen, cloth) +
    pen.pair(sleeve, cloth, {
      folds: [
        fold(180, 350, 206, 480, 226, 640, 11),
        fold(196, 590, 240, 600, 280, 640, 10),
        fold(212, 690, 250, 710, 286, 690, 9),
      ],
      lights: [fold(206, 360, 250, 500, 264, 720, 12)],
      depth: 36,
    }) +
    pen.pair("M216 764C240 776 266 774 288 760L284 824C264 834 242 834 226 830Z", ribbed(plain), { depth: 12 }) +
    pen.part(whole(body), cloth, { ...bodyFolds, over: cables([-92, 0, 92], 300, 10, cloth), depth: 38 }) +
    pen.part("M-178 740C-60 756 60 756 178 740L168 806C60 820 -60 820 -168 806Z", ribbed(plain), { depth: 14 }) +
    pen.part(
      "M-70 262C-60 302 -36 320 0 320C36 320 60 302 70 262L100 275C90 324 46 348 0 348C-46 348 -90 324 -100 275Z",
      ribbed(plain),
      { depth: 12 },
    )
  );
}

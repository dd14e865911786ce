/** Clothes that open at the front: shirt, blouse, coats, parka and the children's jacket. */
import type { Cloth } from "../cloth";
import { fold, otherSide, whole } from "../outline";
import { button, line, type Pen, stitches } from "../pen";

const longSleeve =
  "M156 296L182 304C222 344 240 440 254 550C264 640 274 720 280 790C260 802 238 804 218 800C208 700 188 544 158 444C154 392 156 338 156 296Z";
/**
 * Shared by the shirt, both long coats and the parka, although each coat brings its own sleeve
 * outline. The positions are absolute, so they only suit sleeves that run from about y 300 to 800
 * in this place. The coats spread it into a new object to add a depth, which leaves this one
 * unchanged.
 */
const sleeveRelief = {
  folds: [
    fold(174, 340, 200, 480, 218, 610, 10),
    fold(186, 560, 224, 560, 256, 596, 9),
    fold(200, 650, 234, 660, 268, 650, 8),
    fold(208, 736, 244, 744, 274, 730, 8),
  ],
  lights: [fold(200, 350, 236, 490, 252, 730, 10)],
};

/** The back of the neck and the stand of the collar behind it. */
const collarStand = (pen: Pen, cloth: Cloth): string =>
  pen.inside("M-64 240C-30 254 30 254 64 240C76 262 78 290 60 320H-60C-78 290 -76 262 -64 240Z", cloth, 22);

export function shirt(pen: Pen, cloth: Cloth): string {
  // The right half only, left open for whole: it starts and ends on x = 0 and has no Z. The hem
  // drops from y 800 at the side to 872 at the centre.
  const body = "M0 330L60 262L182 304C168 344 158 390 160 440C166 560 168 700 166 800C150 846 96 868 0 872";
  // Each cuff starts at about y 780 to 786, above the sleeve's end at 790 to 800, and is painted
  // second so that it hides that end.
  const sleeves =
    pen.pair(longSleeve, cloth, sleeveRelief) +
    pen.pair("M214 786C238 796 262 794 284 780L290 842C268 854 244 854 224 850Z", cloth, { depth: 12 });
  // Its bottom curve reaches about y 871 at the centre, following the body's hem at 872. A change
  // to the shirt's length has to be made in both outlines.
  const placket = pen.part("M-17 322H17V868C6 872 -6 872 -17 868Z", cloth, { depth: 8 });
  // Drawn with part and not pair, so the shirt has a pocket on one side only.
  const pocket = pen.part("M56 440L128 440L128 520L92 540L56 520Z", cloth, {
    depth: 10,
    over: stitches("M56 456H128", cloth),
  });
  const collar = pen.pair(
    "M0 322C20 300 44 274 62 240C78 246 94 260 100 274C94 312 76 346 54 368C32 356 14 342 0 322Z",
    cloth,
    { depth: 14, lights: [fold(24, 322, 56, 300, 84, 270, 6)] },
  );
  // Six buttons 80 apart on the centre line; the first and last, at y 372 and 772, stay within the
  // placket.
  const buttons = [372, 452, 532, 612, 692, 772].map((y) => button(0, y, "#faf6ee", 6)).join("");
  // The sleeves precede the body because their inner edge, near x 156, lies inside the body's side
  // at 160 to 182; the body then covers the overlap and forms the armhole. The collar is last,
  // over the neck edge and the top of the placket.
  return (
    collarStand(pen, cloth) +
    sleeves +
    pen.part(whole(body), cloth, {
      folds: [
        fold(150, 440, 90, 500, 40, 620, 10),
        fold(-150, 440, -100, 520, -50, 640, 10),
        fold(120, 560, 104, 700, 116, 850, 12),
        fold(-116, 600, -96, 730, -108, 850, 12),
      ],
      lights: [fold(-70, 400, -84, 600, -70, 840, 26), fold(70, 560, 82, 700, 70, 850, 18)],
    }) +
    placket +
    pocket +
    buttons +
    collar
  );
}

export function blouse(pen: Pen, cloth: Cloth): string {
  const puff =
    "M120 282C170 280 236 330 262 420C276 480 270 530 246 560C214 572 178 560 158 540C146 500 138 400 120 282Z";
  const body =
    "M0 352C40 346 70 320 84 268L140 290C132 340 136 396 150 444C160 540 172 640 182 730C150 752 120 738 92 756C60 770 30 752 0 762";
  // Seven short folds spreading from the neckline. The start rises by half the distance from the
  // centre, following the curve of the neck: x 0 starts at y 338, x 64 at y 306 and then drifts
  // out to about 77 and 83. Each starts above the neckband's lower edge, so the band painted later
  // covers its top.
  const gathers = [-64, -44, -22, 0, 22, 44, 64].map((x) =>
    fold(x, 338 - Math.abs(x) * 0.5, x * 1.2, 400, x * 1.3, 470, 5),
  );
  // The band round the neck comes after the body to cover the upper ends of the gathers. The hem
  // stitching lies about 15 units above the wavy hem and copies its shape by hand for both sides,
  // so a new hem needs new stitching.
  return (
    pen.inside("M-84 268C-40 286 40 286 84 268C76 320 44 352 0 352C-44 352 -76 320 -84 268Z", cloth, 18) +
    pen.pair(puff, cloth, {
      folds: [
        fold(140, 300, 190, 400, 180, 552, 11),
        fold(160, 300, 230, 400, 216, 556, 11),
        fold(176, 310, 256, 420, 242, 548, 9),
      ],
      lights: [fold(152, 310, 214, 410, 198, 540, 10)],
      depth: 34,
    }) +
    pen.pair("M156 532C184 556 220 564 250 552L252 580C222 594 182 586 158 562Z", cloth, { depth: 10 }) +
    pen.part(whole(body), cloth, {
      folds: [
        ...gathers,
        fold(-60, 500, -80, 640, -110, 748, 15),
        fold(20, 480, 26, 620, 40, 750, 15),
        fold(100, 520, 120, 640, 140, 734, 12),
      ],
      lights: [fold(-20, 480, -36, 640, -50, 744, 18), fold(66, 480, 84, 620, 96, 740, 14)],
    }) +
    pen.part(
      "M-92 268C-80 330 -46 364 0 364C46 364 80 330 92 268L78 264C68 316 40 346 0 346C-40 346 -68 316 -78 264Z",
      cloth,
      { depth: 8 },
    ) +
    stitches("M-176 716C-100 742 -60 738 0 746C60 738 100 742 176 716", cloth)
  );
}

/** The collar as it lies round the back of the neck. */
const collarBack = (pen: Pen, cloth: Cloth): string =>
  pen.inside("M-72 244C-40 224 40 224 72 244L62 272C30 256 -30 256 -62 272Z", cloth, 12, cloth.base);

/** A long wrap coat for women, its belt tied. */
export function coat(pen: Pen, cloth: Cloth): string {
  // The opening points have to remain exactly "M0 300L64 252", since the text replacement below
  // looks for them to lower the neck from y 300 to 470. If they differ, replace returns the
  // outline unchanged without an error and the front stays closed up to y 300.
  const body =
    "M0 300L64 252L190 300C176 350 166 400 166 450C160 520 140 570 134 620C150 740 172 900 184 1060C120 1078 60 1082 0 1082";
  const sleeve =
    "M160 290L190 300C232 346 252 450 264 560C274 650 284 740 290 816C268 830 240 832 218 826C206 710 190 560 164 450C160 392 160 340 160 290Z";
  // A closed shape whose tip passes the centre line at the bottom and ends at y 606, where the
  // belt begins. The other lapel is derived from it with otherSide, so both change together.
  const lapel =
    "M30 236C52 232 74 240 92 262C122 300 136 340 138 380L112 396L128 420C104 480 60 560 8 606C-16 520 -4 400 16 330C26 296 30 262 30 236Z";
  // The mirrored lapel is painted first, so the one at positive x lies on top where they cross;
  // swapping them would reverse the wrap. The front edge line starts at y 640, under the belt,
  // which reaches about 652. The belt's tails then start at about y 640, and the knot comes last
  // to cover their upper ends.
  return (
    pen.inside("M-60 232C-30 246 30 246 60 232L80 330L0 460L-80 330Z", cloth, 26) +
    collarBack(pen, cloth) +
    pen.pair(sleeve, cloth, { ...sleeveRelief, depth: 38 }) +
    pen.pair("M214 770C240 780 266 776 288 764L294 822C270 836 242 836 220 830Z", cloth, { depth: 12 }) +
    pen.part(whole(body.replace("M0 300L64 252", "M0 470L64 252")), cloth, {
      folds: [
        fold(-110, 660, -130, 860, -140, 1076, 15),
        fold(-50, 660, -60, 860, -50, 1080, 12),
        fold(60, 660, 90, 860, 110, 1076, 16),
        fold(120, 470, 70, 540, 40, 600, 11),
        fold(-130, 480, -90, 560, -60, 606, 11),
      ],
      lights: [fold(-84, 660, -100, 860, -96, 1070, 18), fold(34, 660, 52, 860, 66, 1070, 14)],
      depth: 44,
    }) +
    line("M34 640C44 800 52 940 54 1080", cloth, 3.4) +
    pen.part(otherSide(lapel), cloth, { depth: 22, lights: [fold(-60, 270, -110, 380, -60, 500, 12)] }) +
    pen.part(lapel, cloth, { depth: 22, lights: [fold(60, 270, 104, 370, 50, 520, 12)] }) +
    pen.pair("M84 700L146 700L152 722L88 722Z", cloth, { depth: 12 }) +
    pen.part("M-142 598C-50 612 50 612 142 598L146 642C50 656 -50 656 -146 642Z", cloth, { depth: 16 }) +
    pen.part("M18 640C44 700 34 780 60 860L26 868C8 790 6 710 -4 644Z", cloth, { depth: 14 }) +
    pen.part("M-8 640C-14 700 -34 750 -30 816L-64 812C-62 740 -46 690 -36 638Z", cloth, { depth: 14 }) +
    pen.part(
      "M-36 600C-16 590 14 590 30 602C36 620 34 640 24 652C4 660 -20 658 -34 648C-42 632 -42 614 -36 600Z",
      cloth,
      { depth: 14 },
    )
  );
}

/** A straight single-breasted coat for men. */
export function overcoat(pen: Pen, cloth: Cloth): string {
  // Starts at y 480 on the centre line, so the open V is already part of this outline and needs no
  // replacement as in coat.
  const body = "M0 480L64 254L196 304C182 350 172 400 172 452C170 600 176 800 180 1000C120 1016 60 1020 0 1020";
  const sleeve =
    "M166 294L196 304C236 350 256 450 268 560C278 650 286 740 292 826C270 838 244 840 222 834C212 710 196 560 170 450C166 392 166 340 166 294Z";
  // Its lowest point, 10 504, is also where the front edge line begins. Move one and the other has
  // to follow, or the edge no longer runs on from the lapel.
  const lapel =
    "M40 240C62 238 82 248 96 266C118 296 130 324 134 352L106 362L118 386C98 430 60 470 10 504C-2 440 10 370 26 320C36 290 42 266 40 240Z";
  // As in coat, the mirrored lapel goes under the other. The buttons sit at x -8, left of the
  // front edge at x 10, and start at y 540, below the lapels' end at 504.
  return (
    pen.inside("M-62 236C-30 250 30 250 62 236L80 340L6 500L-80 340Z", cloth, 26) +
    collarBack(pen, cloth) +
    pen.pair(sleeve, cloth, { ...sleeveRelief, depth: 38 }) +
    pen.part(whole(body), cloth, {
      folds: [
        fold(-110, 620, -120, 820, -116, 1014, 14),
        fold(90, 640, 106, 820, 112, 1014, 14),
        fold(150, 460, 100, 500, 60, 560, 10),
        fold(-150, 460, -100, 500, -60, 560, 10),
      ],
      lights: [fold(-80, 520, -90, 760, -84, 1006, 22), fold(56, 560, 64, 800, 70, 1006, 16)],
      depth: 44,
    }) +
    line("M10 504V1020", cloth, 3.4) +
    stitches("M22 512V1014", cloth, 2) +
    pen.part(otherSide(lapel), cloth, { depth: 20, lights: [fold(-60, 270, -104, 350, -50, 440, 10)] }) +
    pen.part(lapel, cloth, { depth: 20, lights: [fold(60, 270, 98, 340, 44, 440, 10)] }) +
    pen.pair("M84 690L156 676L160 706L88 720Z", cloth, { depth: 12 }) +
    pen.part("M76 420L128 410L130 430L78 440Z", cloth, { depth: 8 }) +
    [540, 640, 740].map((y) => button(-8, y, cloth.inside, 11)).join("")
  );
}

export function parka(pen: Pen, cloth: Cloth): string {
  // A second palette with the same keys as the cloth, so the trim keeps its own colours whichever
  // cloth the parka is made in.
  const fur = { base: "#b99a78", shade: "#7d6046", light: "#e2cfb4", seam: "#6d5139", inside: "#6d5139" };
  const body = "M0 330L70 270L204 314C186 360 176 410 176 462C180 620 186 760 190 880C126 900 60 904 0 904";
  const sleeve =
    "M170 304L204 314C248 362 268 460 280 570C290 660 298 750 302 830C278 844 248 846 224 840C214 716 200 568 174 460C170 402 170 350 170 304Z";
  // Short strokes round the upper half of the hood. There are 34 of them over 33 steps, so both
  // ends of the arc are included.
  const tufts = Array.from({ length: 34 }, (_, i) => {
    // The two quarter turns add up to a half turn, so the angle runs from 1.06 to 1.94 times pi.
    // The sine is negative throughout, which in SVG, where y grows downwards, puts the strokes
    // above y 300.
    const angle = Math.PI * (0.06 + (0.88 * i) / 33) + Math.PI / 2 + Math.PI / 2;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    // Alternating lengths keep the edge uneven.
    const reach = i % 2 ? 152 : 138;
    // The first stroke, i = 0, has x about -0.98 and y about -0.19 and becomes M-110 276L-130 271.
    // The added 6 shifts every tip to the right.
    return `M${Math.round(x * 112)} ${Math.round(300 + y * 128)}L${Math.round(x * reach + 6)} ${Math.round(300 + y * (reach + 18))}`;
  }).join("");
  // The hood comes before the body, whose neck at y 330 covers the lower edge of the fur at about
  // 361. Pocket flaps follow their pockets, and the snaps follow the front strip they sit on. The
  // waist line at y 632 to 642 matches the folds near y 640 and the cords that hang from it, so
  // these move together.
  return (
    pen.part("M-126 330C-150 210 -90 140 0 140C90 140 150 210 126 330C80 372 -80 372 -126 330Z", fur, {
      depth: 40,
      over: `<path d="${tufts}" stroke="${fur.light}" stroke-width="6" stroke-linecap="round" opacity=".7"/>`,
    }) +
    pen.inside("M-92 322C-108 226 -66 176 0 176C66 176 108 226 92 322C60 360 -60 360 -92 322Z", cloth, 50) +
    pen.pair(sleeve, cloth, { ...sleeveRelief, depth: 42 }) +
    pen.pair("M220 806C246 818 276 816 304 802L306 838C280 852 250 854 226 848Z", cloth, { depth: 10 }) +
    pen.part(whole(body), cloth, {
      folds: [
        fold(-150, 640, -90, 650, -30, 640, 10),
        fold(150, 640, 90, 652, 30, 640, 10),
        fold(-120, 660, -130, 780, -130, 890, 12),
        fold(110, 670, 124, 780, 124, 890, 12),
        fold(150, 470, 110, 520, 80, 600, 10),
        fold(-150, 470, -110, 520, -80, 600, 10),
      ],
      lights: [
        fold(-90, 420, -100, 520, -90, 620, 18),
        fold(-90, 680, -100, 780, -92, 884, 18),
        fold(80, 440, 90, 520, 80, 610, 14),
      ],
      depth: 46,
    }) +
    pen.pair("M36 372C60 340 92 312 112 284L132 292C124 330 96 366 64 392Z", cloth, { depth: 14 }) +
    pen.part("M-26 350H26V900C10 904 -10 904 -26 900Z", cloth, { depth: 12 }) +
    stitches("M-18 356V896M18 356V896", cloth, 2) +
    [390, 490, 590, 700, 800]
      .map((y) => `<circle cx="0" cy="${y}" r="8" fill="#8c8577" stroke="#5d574b" stroke-width="2"/>`)
      .join("") +
    line("M-178 632C-60 646 60 646 178 632", cloth, 3) +
    pen.pair("M60 700L150 700L150 806C120 812 90 812 60 806Z", cloth, { depth: 12 }) +
    pen.pair("M56 692L154 692L154 728C120 736 90 736 56 728Z", cloth, { depth: 12 }) +
    pen.pair("M62 450L140 440L142 462L64 472Z", cloth, { depth: 8 }) +
    `<path d="M-34 640C-44 680 -40 700 -46 724M34 640C44 676 38 700 42 720" stroke="#e9e2d4" stroke-width="5" fill="none" stroke-linecap="round"/>`
  );
}

/** A light quilted jacket for children. */
export function jacket(pen: Pen, plain: Cloth): string {
  const body = "M0 330L70 282L186 316C174 360 168 404 170 450C176 560 180 650 178 730C120 744 60 748 0 748";
  const sleeve =
    "M156 306L186 316C228 356 252 440 268 530C278 590 286 650 290 706C266 720 238 722 216 716C204 620 190 530 162 450C158 400 156 350 156 306Z";
  // Heights of the body's quilting rows, 70 apart. The seam lines, folds and lights are derived
  // from this one list and so stay aligned.
  const quilts = [410, 480, 550, 620, 690];
  // Each row runs from x -200 to 200, wider than the body, so it reaches both sides. The control
  // points are 12 lower, which makes the line sag by 9 at the centre.
  const rolls = quilts.map((y) => `M-200 ${y}C-80 ${y + 12} 80 ${y + 12} 200 ${y}`).join("");
  // The shadow lies on the seam and the light about halfway up to the previous one: the row at y
  // 480 gets its light from y 446 to 454, between the seams at 410 and 480.
  const puff = {
    folds: quilts.map((y) => fold(-190, y, 0, y + 14, 190, y, 11)),
    lights: quilts.map((y) => fold(-150, y - 34, 0, y - 26, 150, y - 34, 9)),
  };
  // The sleeve seams climb by 26 towards the outside: y 400 gives 414 at x 150 and 388 at x 300.
  // The sleeve's folds below repeat the same heights and end points, so both lists have to change
  // together.
  const armRolls = [400, 470, 540, 610, 680]
    .map((y) => `M150 ${y + 14}C200 ${y + 20} 250 ${y + 8} 300 ${y - 12}`)
    .join("");
  // The zip is a wide stroke in the seam colour with a narrower dashed one on top, then the pull.
  // It follows the collar to stay visible at the neck, and the hem band comes last to cover its
  // lower end at y 748.
  return (
    pen.inside("M-72 262C-30 280 30 280 72 262C84 290 84 320 66 344H-66C-84 320 -84 290 -72 262Z", plain, 24) +
    pen.pair(sleeve, plain, {
      folds: [400, 470, 540, 610, 680].map((y) => fold(150, y + 14, 220, y + 18, 300, y - 12, 10)),
      lights: [fold(206, 350, 244, 460, 262, 680, 12)],
      depth: 36,
      over: line(armRolls, plain, 2),
    }) +
    pen.pair("M212 700C238 712 266 708 290 694L292 730C268 742 240 744 218 738Z", plain, { depth: 10 }) +
    pen.part(whole(body), plain, { ...puff, depth: 42, over: line(rolls, plain, 2) }) +
    pen.pair("M4 338C12 300 34 270 70 252C90 258 104 276 108 292C94 330 56 352 4 356Z", plain, {
      depth: 18,
      lights: [fold(20, 336, 54, 318, 92, 284, 8)],
    }) +
    `<path d="M0 330V748" stroke="${plain.seam}" stroke-width="9"/><path d="M0 334V746" stroke="#f3efe6" stroke-width="4" stroke-dasharray="3 3"/><path d="M-5 352h10l2 26h-14z" fill="#f3efe6"/>` +
    pen.pair("M70 600L146 576L152 594L76 620Z", plain, { depth: 8 }) +
    pen.part("M-178 724C-60 740 60 740 178 724L176 752C60 766 -60 766 -176 752Z", plain, { depth: 10 })
  );
}

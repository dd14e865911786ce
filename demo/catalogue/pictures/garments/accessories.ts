/** What goes with the clothes: shoes, scarf, cap, socks, belt and bag. Each lies round the point 0, 0. */
import type { Cloth } from "../cloth";
import { cloth as clothOf } from "../cloth";
import { fold } from "../outline";
import { line, type Pen, stitches } from "../pen";

/**
 * The tones of sole and laces stay the same whatever the colour of the shoe, as does the accent on
 * heel and side, so they are worked out once.
 */
const rubber = clothOf("#faf8f3");
const accent = clothOf("#3f7d6b");

/**
 * One shoe from the side, painted from back to front: lining, tongue, upper, seams, eyelets, laces
 * and at last the sole.
 */
function shoe(pen: Pen, cloth: Cloth): string {
  // The lower edge lies a little beneath the upper edge of the sole, which is painted later and
  // covers it. Raising this edge would open a gap between the two.
  const upper =
    "M-284 70C-304 10 -300 -60 -284 -112C-272 -134 -244 -136 -226 -126C-196 -84 -140 -76 -100 -98L-56 -152C-40 -160 -20 -154 -14 -140C24 -90 72 -54 132 -46C230 -40 302 -10 306 66C200 86 -160 86 -284 70Z";
  // Six laces, each 29 further right and 15 lower than the one before: the first starts at -76,
  // -84 and the last at 69, -9. The eyelets below repeat these steps, so both must change
  // together. The finished path is stroked twice, dark at 14 and light at 10.5, which leaves a
  // thin shadow along the laces.
  const laces = Array.from(
    { length: 6 },
    (_, i) =>
      `M${-76 + i * 29} ${-84 + i * 15}C${-60 + i * 29} ${-104 + i * 15} ${-40 + i * 29} ${-118 + i * 15} ${-22 + i * 29} ${-116 + i * 15}`,
  ).join("");
  return (
    pen.inside("M-240 -122C-190 -150 -120 -140 -84 -118C-110 -92 -160 -80 -206 -96Z", cloth, 14) +
    pen.part("M-104 -98C-98 -150 -84 -196 -50 -202C-24 -200 -14 -176 -12 -136L-40 -84Z", cloth, { depth: 16 }) +
    pen.part(upper, cloth, {
      folds: [
        fold(118, -44, 150, 0, 140, 74, 10),
        fold(-150, -84, -130, -20, -140, 70, 11),
        fold(40, -40, 90, -16, 130, -24, 7),
      ],
      lights: [fold(170, -26, 240, -10, 280, 40, 14), fold(-96, -70, -70, 0, -80, 60, 16)],
      depth: 34,
      over: `<path d="M-320 -180H-232C-250 -100 -248 0 -226 100H-320Z" fill="${accent.base}"/><path d="M-60 80C-40 20 10 -14 80 -20L96 6C40 12 10 40 0 80Z" fill="${accent.base}" opacity=".16"/>`,
    }) +
    line("M-234 -128C-250 -80 -246 10 -226 74M-96 -96C-70 -40 -20 -4 60 -6M132 -46C120 0 140 50 160 76", cloth, 2.4) +
    stitches("M-88 -106C-60 -50 -10 -16 66 -18M144 -44C132 0 152 50 172 74", cloth, 2) +
    Array.from(
      { length: 6 },
      (_, i) => `<circle cx="${-76 + i * 29}" cy="${-82 + i * 15}" r="5" fill="${cloth.seam}"/>`,
    ).join("") +
    `<path d="${laces}" fill="none" stroke="${rubber.seam}" stroke-width="14" stroke-linecap="round" opacity=".5"/><path d="${laces}" fill="none" stroke="#fffdf8" stroke-width="10.5" stroke-linecap="round"/>` +
    pen.part(
      "M-294 58C-200 78 180 80 310 50C328 62 330 104 312 122C270 134 -230 134 -284 124C-304 110 -306 76 -294 58Z",
      rubber,
      { depth: 14 },
    ) +
    `<path d="M-298 86C-200 100 200 102 322 82" fill="none" stroke="${accent.base}" stroke-width="5"/>` +
    line("M-292 110C-200 120 200 120 318 108", rubber, 2)
  );
}

/**
 * The same shoe twice. The first is smaller, higher and tilted, so it seems to stand behind; the
 * second is painted over it.
 */
export function trainers(pen: Pen, cloth: Cloth): string {
  return (
    `<g transform="translate(36 -158) scale(.95) rotate(-5)">${shoe(pen, cloth)}</g>` +
    `<g transform="translate(-24 120) rotate(2)">${shoe(pen, cloth)}</g>`
  );
}

/**
 * Threads hang down 62 units from `y`, one for every 11 units of `width`. A width of 158 gives 14
 * threads, the first 4 units in from `x`.
 */
function fringe(x: number, y: number, width: number, cloth: Cloth): string {
  const threads = Array.from({ length: Math.round(width / 11) }, (_, i) => {
    const at = x + i * 11 + 4;
    // The bend changes sides with each thread, and every third one ends to the left instead of the
    // right. Together the pattern repeats after six threads: it looks uneven, yet comes out the
    // same at each drawing.
    return `M${at} ${y}q${i % 2 ? 5 : -5} 30 ${i % 3 ? 2 : -3} 62`;
  }).join("");
  // The wider stroke beneath shows as a rim of one unit on either side and keeps neighbouring
  // threads apart.
  return `<path d="${threads}" fill="none" stroke="${cloth.seam}" stroke-width="9" stroke-linecap="round" opacity=".5"/><path d="${threads}" fill="none" stroke="${cloth.base}" stroke-width="7" stroke-linecap="round"/>`;
}

/**
 * Painted from back to front: the rear tail, the inside of the loop round the neck, the front
 * tail, the front of the loop, and the knot over the place where they meet.
 */
export function scarf(pen: Pen, plain: Cloth): string {
  // A copy, so the caller's cloth keeps its own texture. A scarf is knitted whatever print was
  // asked for.
  const cloth: Cloth = { ...plain, texture: "knit" };
  const tail = (shape: string, folds: string[], lights: string[]) =>
    pen.part(shape, cloth, { folds, lights, depth: 36 });
  // Each fringe comes before its tail and starts a little above the tail's lower edge, here at 378
  // against 384 and more, so that the tail hides the upper ends of the threads.
  return (
    fringe(28, 378, 158, cloth) +
    tail(
      "M10 -150C60 -120 110 -60 130 20C156 140 176 270 186 384C136 396 80 396 26 386C20 250 10 100 -40 -60Z",
      [fold(60, -60, 100, 160, 100, 386, 13), fold(110, 0, 150, 200, 156, 384, 9)],
      [fold(30, -60, 60, 160, 62, 386, 12), fold(90, -60, 130, 160, 134, 380, 9)],
    ) +
    pen.inside(
      "M-210 -246C-190 -330 -90 -372 0 -372C90 -372 190 -330 210 -246C180 -190 90 -170 0 -170C-90 -170 -180 -190 -210 -246Z",
      cloth,
      60,
      cloth.shade,
    ) +
    fringe(-196, 330, 164, cloth) +
    tail(
      "M-20 -150C-90 -110 -130 -60 -146 20C-170 120 -190 230 -200 336C-146 350 -90 350 -30 340C-24 220 0 60 56 -70Z",
      [
        fold(-40, -80, -100, 120, -120, 342, 14),
        fold(10, -80, -50, 120, -66, 342, 9),
        fold(-110, -40, -156, 140, -172, 334, 8),
      ],
      [fold(-70, -80, -126, 120, -146, 338, 10), fold(-10, -80, -70, 130, -92, 342, 11)],
    ) +
    tail(
      "M-214 -260C-226 -160 -140 -70 0 -62C140 -70 226 -160 214 -260C196 -216 110 -190 0 -190C-110 -190 -196 -216 -214 -260Z",
      [fold(-208, -220, 0, -110, 208, -220, 11), fold(-190, -170, 0, -60, 190, -170, 10)],
      [fold(-206, -236, 0, -140, 206, -236, 10), fold(-196, -196, 0, -84, 196, -196, 9)],
    ) +
    tail(
      "M-66 -182C-20 -196 50 -190 78 -160C92 -120 84 -84 66 -60C26 -40 -34 -40 -66 -64C-84 -100 -84 -148 -66 -182Z",
      [fold(-40, -196, -60, -120, -40, -40, 12), fold(30, -196, 40, -120, 20, -40, 11)],
      [fold(0, -196, -12, -120, -6, -40, 12), fold(60, -180, 74, -120, 54, -50, 9)],
    )
  );
}

/**
 * Four rows of stitches that spread out towards the front of the brim. Each starts 34 further left
 * and 16 lower, while the right end stays at x = 180: the first runs from -222, 86 to 180, 104,
 * the last from -324, 134 to 180, 146.
 */
const brimStitches = (cloth: Cloth): string =>
  stitches(
    [0, 1, 2, 3]
      .map(
        (row) =>
          `M${-222 - row * 34} ${86 + row * 16}C${-150 - row * 24} ${126 + row * 18} ${40 - row * 24} ${140 + row * 12} 180 ${104 + row * 14}`,
      )
      .join(""),
    cloth,
    2.2,
  );

/**
 * The brim follows the crown and covers its lower edge, with the ends of the seams. The button on
 * top also comes after the seams, as it hides the point where they meet.
 */
export function cap(pen: Pen, cloth: Cloth): string {
  const crown = "M-196 92C-214 -60 -130 -196 40 -204C210 -200 296 -70 286 84C200 126 -60 136 -196 92Z";
  return (
    pen.part(crown, cloth, {
      folds: [fold(40, -200, -60, -60, -70, 110, 11), fold(44, -200, 170, -70, 180, 104, 11)],
      lights: [fold(0, -180, -120, -60, -130, 80, 20), fold(70, -180, 90, -40, 80, 90, 20)],
      depth: 56,
    }) +
    line("M40 -204C-40 -120 -74 0 -72 112M42 -204C130 -130 172 -20 176 108", cloth, 3) +
    stitches("M30 -202C-52 -118 -86 0 -84 110M52 -202C142 -130 184 -20 188 106", cloth, 2) +
    `<g fill="none" stroke="${cloth.seam}" stroke-width="5"><circle cx="-118" cy="-34" r="7"/><circle cx="60" cy="-70" r="7"/><circle cx="222" cy="-22" r="7"/></g>` +
    pen.part("M18 -208C24 -222 58 -222 64 -206C54 -196 28 -196 18 -208Z", cloth, { depth: 8 }) +
    pen.part(
      "M-204 70C-120 116 60 130 170 100C120 160 -60 190 -190 210C-290 226 -360 216 -366 188C-360 140 -280 90 -204 70Z",
      cloth,
      {
        folds: [fold(-200, 90, -40, 150, 150, 112, 12)],
        lights: [fold(-330, 176, -200, 130, -60, 160, 14)],
        depth: 24,
        over: brimStitches(cloth),
      },
    )
  );
}

function sock(pen: Pen, cloth: Cloth): string {
  // Heel, toe and cuff take the light tone as their base, to stand out from the hoops, but keep
  // the shade and seam of the sock's colour. For a very pale cloth that light tone is white.
  const plain: Cloth = { ...cloth, base: cloth.light };
  // The patches for heel and toe repeat curves of this outline number for number, such as the one
  // from 100 to 40 at the heel. Change the outline, and the same curves in the patches must
  // follow, or their edges no longer meet.
  const leg =
    "M-50 -330L96 -330C98 -200 92 -80 100 10C108 70 84 112 40 124C-30 142 -110 180 -190 186C-256 188 -286 136 -262 94C-236 56 -150 30 -90 -16C-52 -46 -46 -110 -48 -180Z";
  return (
    pen.part(
      leg,
      { ...cloth, texture: "hoops" },
      {
        folds: [
          fold(-40, -40, 20, -30, 90, -70, 12),
          fold(-70, -20, -10, 20, 60, 20, 11),
          fold(30, -320, 40, -180, 34, -60, 9),
        ],
        lights: [fold(10, -320, 16, -180, 10, -60, 16)],
        depth: 40,
      },
    ) +
    pen.part("M100 6C108 70 84 112 40 124C14 90 30 20 100 6Z", plain, { depth: 18 }) +
    pen.part(
      "M-190 186C-256 188 -286 136 -262 94C-250 76 -226 60 -198 46C-160 70 -140 130 -156 180C-168 184 -180 186 -190 186Z",
      plain,
      { depth: 24 },
    ) +
    pen.part(
      "M-56 -338C-10 -346 60 -346 100 -338L98 -270C60 -264 -10 -264 -52 -270Z",
      { ...plain, texture: "rib" },
      { depth: 14 },
    )
  );
}

/**
 * The second sock overlaps the first and leans the other way, so that the two can be told apart.
 */
export function socks(pen: Pen, cloth: Cloth): string {
  return (
    `<g transform="translate(176 -30) rotate(9)">${sock(pen, cloth)}</g>` +
    `<g transform="translate(10 70) rotate(-4)">${sock(pen, cloth)}</g>`
  );
}

/**
 * A closed loop seen from the front: the far half shows its inside and comes first, then the near
 * half with its stitches and holes, and at the end the loop and the buckle. The buckle keeps its
 * brass whatever the colour of the belt.
 */
export function belt(pen: Pen, cloth: Cloth): string {
  const brass = clothOf("#c9a04e");
  // The near half rises towards its ends, so the holes must rise with it: the square of `x` lifts
  // the one at 96 to y 100 and the one at 204 to y 78.
  const holes = [96, 132, 168, 204]
    .map((x) => `<ellipse cx="${x}" cy="${Math.round(106 - (x * x) / 1500)}" rx="5" ry="7" fill="${cloth.seam}"/>`)
    .join("");
  // The stitches get a copy of the cloth with a pale seam, to show against a dark belt; the holes
  // use the cloth's own seam tone. Frame and pin of the buckle are each stroked twice, the wider
  // dark stroke giving the narrower one its outline.
  return (
    pen.inside("M-340 -30C-330 -150 330 -150 340 -30L340 60C320 -50 -320 -50 -340 60Z", cloth, 26) +
    pen.part("M-342 -34C-330 90 330 90 342 -34L342 62C330 190 -330 190 -342 62Z", cloth, {
      lights: [fold(-330, 20, 0, 116, 330, 20, 9)],
      depth: 22,
    }) +
    stitches("M-338 -14C-320 104 320 104 338 -14M-338 46C-320 166 320 166 338 46", { ...cloth, seam: "#ead9bd" }, 2.6) +
    holes +
    pen.part("M56 48C76 46 92 46 100 44L102 148C90 152 72 154 58 154Z", cloth, { depth: 10 }) +
    `<path d="M-74 30H34a14 14 0 0 1 14 14V158a14 14 0 0 1 -14 14H-74a14 14 0 0 1 -14 -14V44a14 14 0 0 1 14 -14Z" fill="none" stroke="${brass.seam}" stroke-width="21"/><path d="M-74 30H34a14 14 0 0 1 14 14V158a14 14 0 0 1 -14 14H-74a14 14 0 0 1 -14 -14V44a14 14 0 0 1 14 -14Z" fill="none" stroke="${brass.base}" stroke-width="16"/><path d="M-74 26H34M-92 44V158" stroke="${brass.light}" stroke-width="4" opacity=".9"/><path d="M-84 100L46 102" stroke="${brass.seam}" stroke-width="15" stroke-linecap="round"/><path d="M-84 99L46 101" stroke="${brass.base}" stroke-width="11" stroke-linecap="round"/>`
  );
}

/**
 * The bow is put together last: two loops, two tails, and the knot over the place where the four
 * meet.
 */
export function bag(pen: Pen, cloth: Cloth): string {
  const ribbon = clothOf("#c4473d");
  // Outer and inner curve in one closed outline, which makes a band 28 wide at its ends. The shape
  // serves for both handles, and the stitched squares on the bag lie at the same x, 64 to 92 on
  // either side.
  const handle =
    "M-92 -190C-96 -330 -60 -400 0 -400C60 -400 96 -330 92 -190L64 -190C66 -310 44 -370 0 -370C-44 -370 -66 -310 -64 -190Z";
  // The far handle is the same shape, moved by 10, -16 and in the shade tone. It comes before the
  // body, which hides its lower ends; the near handle comes after and lies on top.
  return (
    `<g transform="translate(10 -16)">${pen.part(handle, { ...cloth, base: cloth.shade }, { depth: 8 })}</g>` +
    pen.part(
      "M-224 -200C-80 -190 80 -190 224 -200C236 -40 240 140 236 312C90 326 -90 326 -236 312C-240 140 -236 -40 -224 -200Z",
      cloth,
      {
        folds: [
          fold(-200, -180, -150, 40, -180, 300, 18),
          fold(180, -190, 140, 60, 190, 300, 16),
          fold(-90, -190, -60, -80, -80, 20, 11),
          fold(90, -190, 70, -70, 92, 30, 11),
        ],
        lights: [fold(-130, -180, -110, 60, -130, 300, 20), fold(60, -160, 50, 60, 70, 300, 20)],
        depth: 36,
      },
    ) +
    pen.part(handle, cloth, { depth: 8 }) +
    stitches("M-224 -172C-80 -162 80 -162 224 -172", cloth) +
    stitches("M-92 -200V-150H-64V-200M64 -200V-150H92V-200", cloth, 2) +
    pen.part("M-10 70C-60 10 -150 0 -154 60C-154 118 -70 116 -10 82Z", ribbon, { depth: 18 }) +
    pen.part("M10 70C60 10 150 0 154 60C154 118 70 116 10 82Z", ribbon, { depth: 18 }) +
    pen.part("M-12 84C-40 120 -70 170 -104 190L-64 214C-30 180 -4 130 6 90Z", ribbon, { depth: 12 }) +
    pen.part("M12 84C40 120 70 170 104 190L64 214C30 180 4 130 -6 90Z", ribbon, { depth: 12 }) +
    pen.part("M-20 58C-10 50 10 50 20 58C26 70 26 86 18 96C8 102 -8 102 -18 96C-26 86 -26 70 -20 58Z", ribbon, {
      depth: 10,
    })
  );
}

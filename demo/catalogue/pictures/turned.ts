/**
 * The dress on a turntable. A flat drawing can't be turned, so here it is a shape in space: every piece is a surface
 * around an axis, cut into narrow strips that take the light as they face it. The shape's x and y are those of the
 * flat drawings, z points at the camera.
 */
import type { Row } from "../row";
import { type Cloth, cloth } from "./cloth";
import { clothOf } from "./photographs";

type Place = [x: number, y: number, z: number];
/** `around` is an angle from the front; `down` goes from 0 at the upper edge to 1 at the lower. */
type Surface = (around: number, down: number) => Place;

const { sin, cos, abs, min, max, round, hypot, PI } = Math;
const views = 72;
const steps = (count: number) => Array.from({ length: count + 1 }, (_, step) => step / count);

/** Half width and half depth of the trunk, by height. */
const girths: Place[] = [
  [34, 190, 34],
  [38, 246, 36],
  [66, 266, 46],
  [136, 294, 58],
  [130, 350, 80],
  [130, 410, 98],
  [122, 460, 94],
  [108, 520, 78],
  [96, 600, 70],
];

function onTrunk(around: number, y: number, ease = 1): Place {
  const next = max(
    girths.findIndex(([, height]) => height >= min(y, 600)),
    1,
  );
  const [[x1, y1, z1], [x2, y2, z2]] = [girths[next - 1] ?? [0, 0, 0], girths[next] ?? [0, 1, 0]];
  const share = (y - y1) / (y2 - y1);
  return [ease * (x1 + (x2 - x1) * share) * sin(around), y, ease * (z1 + (z2 - z1) * share) * cos(around)];
}

const dummy: Surface = (around, down) => onTrunk(around, 190 + 270 * down, 0.97);

/** A deep V in front, a shallow curve behind. */
const neckline = (around: number) => 268 + 164 * max(0, 1 - abs(around) / 0.75) + 24 * max(0, -cos(around)) ** 3;
const bodice: Surface = (around, down) => onTrunk(around, neckline(around) + (600 - neckline(around)) * down ** 1.6);
const belt: Surface = (around, down) => [103 * sin(around), 580 + 38 * down, 77 * cos(around)];

const skirt: Surface = (around, down) => {
  const pleat = 1 + 0.075 * down * sin(11 * around + 1.4 * sin(3 * around));
  const flare = down ** 0.82;
  return [(97 + 145 * flare) * pleat * sin(around), 600 + 610 * down, (71 + 125 * flare) * pleat * cos(around)];
};

const sleeve =
  (side: number): Surface =>
  (around, down) => {
    const radius = 52 * down ** 0.4 * (1 + 0.1 * down * sin(6 * around));
    const across = radius * sin(around);
    return [side * (112 + 56 * down) + across * 0.9, 280 + 182 * down - side * across * 0.3, radius * cos(around)];
  };

/** The camera looks down a little, so that hem and belt are seen to be round. */
function camera(angle: number) {
  const turn = ([x, y, z]: Place): Place => [x * cos(angle) + z * sin(angle), y, z * cos(angle) - x * sin(angle)];
  const path = (places: Place[]) =>
    `M${places
      .map(turn)
      .map(([x, y, z]) => `${round(x)} ${round(y + z * 0.12)}`)
      .join(" ")}`;
  return { turn, path };
}
type Camera = ReturnType<typeof camera>;

function mix(one: string, other: string, share: number): string {
  const channel = (colour: string, at: number) => Number.parseInt(colour.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) => round(channel(one, at) * (1 - share) + channel(other, at) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, "0")).join("")}`;
}

/** The strips that face the camera, far ones first. The light comes from its left. */
function piece(surface: Surface, tones: Cloth, { turn, path }: Camera, count: number, rows: number): string {
  const strips = steps(count)
    .slice(1)
    .flatMap((end) => {
      const [from, to] = [(end - 1 / count) * 2 * PI - PI, end * 2 * PI - PI];
      const [[x1, , z1], [x2, , z2]] = [turn(surface(from, 0.7)), turn(surface(to, 0.7))];
      if (x2 < x1) return [];
      const lit = ((x2 - x1) * 0.88 + (z2 - z1) * 0.47) / hypot(x2 - x1, z2 - z1);
      const tone =
        lit > 0.8
          ? mix(tones.base, tones.light, (lit - 0.8) * 2)
          : mix(tones.base, tones.shade, min(1, (0.8 - lit) * 1.2));
      const edge = (around: number) => steps(rows).map((down) => surface(around, down));
      const outline = path([...edge(from), ...edge(to).reverse()]);
      return { depth: z1 + z2, markup: `<path d="${outline}Z" color="${tone}"/>` };
    });
  return strips
    .sort((one, other) => one.depth - other.depth)
    .map(({ markup }) => markup)
    .join("");
}

/** Where the dress is wrapped, the slits of its pockets, the seam of its back: as far as they face the camera. */
function seams(tones: Cloth, { turn, path }: Camera): string {
  const lines = [
    steps(8).map((down) => onTrunk(down * 0.8, 432 + 150 * down)),
    steps(10).map((down) => skirt(0.75 - 0.2 * down, 0.04 + 0.96 * down)),
    ...[PI / 2, -PI / 2].map((side) => steps(3).map((down) => skirt(side, 0.14 + 0.2 * down))),
    steps(8).map((down) => bodice(PI, 0.96 * down)),
  ];
  const seen = lines.map((line) => line.filter((place) => turn(place)[2] > 25)).filter((line) => line.length > 1);
  return `<path d="${seen.map(path).join("")}" fill="none" stroke="${tones.seam}" stroke-width="3" opacity=".6"/>`;
}

/** The belt is tied at the left hip. */
const knot = 0.7;

function bow(tones: Cloth, { path }: Camera): string {
  const at = (along: number, y: number, out: number): Place => [
    (106 + out) * sin(knot) + along * cos(knot),
    y,
    (80 + out) * cos(knot) - along * sin(knot),
  ];
  const ring = (middle: number, wide: number, high: number) =>
    steps(16).map((step) => {
      const along = middle + wide * cos(2 * PI * step);
      return at(
        along,
        600 - abs(along) * 0.2 + high * sin(2 * PI * step),
        6 + abs(along) * 0.2 + 6 * sin(2 * PI * step),
      );
    });
  const ribbon = (drift: number, end: number) => [
    at(-8, 604, 4),
    at(drift - 13, end, 62),
    at(drift + 13, end + 10, 72),
    at(8, 604, 10),
  ];
  const parts = [ribbon(26, 820), ribbon(-20, 790), ring(-32, 30, 19), ring(34, 32, 20), ring(0, 13, 14)];
  return parts
    .map((part) => `<path d="${path(part)}Z" fill="${tones.base}" stroke="${tones.seam}" stroke-width="2"/>`)
    .join("");
}

export const canTurn = (row: Row): boolean => row.garment === "dress" && row.facts?.turnLabels !== undefined;

/** View 0 is the front; each further one is turned by five degrees to the right. */
export function turnedView(row: Row, view: number): string | undefined {
  if (!canTurn(row) || !(view >= 0 && view < views)) return undefined;
  const angle = (2 * PI * view) / views;
  const eye = camera(angle);
  const tones = clothOf(row, row.colours[0]?.no ?? "");
  const linen = cloth("#e9dfcf");
  const nearSide = sin(angle) > 0 ? -1 : 1;
  // Seen from the front or the back, both sleeves come from behind the bodice.
  const sideways = abs(sin(angle)) > 0.1;
  const [far, near] = [-nearSide, nearSide].map((side) => piece(sleeve(side), tones, eye, 48, 6));
  const bowInFront = cos(angle + knot) > -0.1;
  const layers = [
    '<ellipse cy="1392" rx="150" ry="22" fill="#3a332c"/><path d="M-9 1100H9V1388H-9Z" fill="#5b5148"/>',
    bowInFront ? "" : bow(tones, eye),
    far,
    sideways ? "" : near,
    piece(dummy, linen, eye, 40, 10),
    `<ellipse cy="189" rx="34" ry="7" fill="${linen.shade}"/>`,
    piece(skirt, tones, eye, 200, 6),
    piece(bodice, tones, eye, 96, 12),
    piece(belt, cloth(mix(tones.base, tones.shade, 0.5)), eye, 48, 1),
    seams(tones, eye),
    bowInFront ? bow(tones, eye) : "",
    sideways ? near : "",
  ];
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="-660 140 1320 1320">' +
    '<style>[color]{fill:currentColor;stroke:currentColor;stroke-width:2}</style><path d="M-660 140H660V1460H-660Z" fill="#fff"/>' +
    `<g stroke-linejoin="round">${layers.join("")}</g></svg>`
  );
}

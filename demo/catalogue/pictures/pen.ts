/** Draws pieces of cloth: each one filled, textured, shaded softly inside its own outline, and edged. */
import type { Cloth, Texture } from "./cloth";
import { otherSide } from "./outline";

export interface Relief {
  /** Shapes in shade and in light; they are blurred and cut off at the outline. */
  folds?: string[];
  lights?: string[];
  /** Width of the shade along the edge: the rounder the piece, the wider. */
  depth?: number;
  /** Markup that lies on the cloth and ends with it: a print, a stripe, a pocket. */
  over?: string;
}

export interface Pen {
  part(outline: string, cloth: Cloth, relief?: Relief): string;
  /** The same part on both sides of the body. */
  pair(outline: string, cloth: Cloth, relief?: Relief): string;
  /** Both sleeves. Laid flat they spread; on somebody they hang closer, by this many degrees. */
  sleeves(outline: string, cloth: Cloth, relief: Relief, hang: number): string;
  /** What lies behind the neck: inside of the back, collar. Nothing to see while somebody wears it. */
  inside(outline: string, cloth: Cloth, depth: number, tone?: string): string;
  /** Definitions that the parts drawn so far refer to. */
  definitions(): string;
}

const textures: Record<Texture, (cloth: Cloth) => string> = {
  knit: ({ shade, light }) =>
    `width="12" height="11"><path d="M0 1L6 8L12 1" fill="none" stroke="${shade}" stroke-width="2" opacity=".42"/><path d="M0 5L6 12L12 5" fill="none" stroke="${light}" stroke-width="1.4" opacity=".3"/>`,
  rib: ({ shade }) => `width="11" height="20"><path d="M3 0V20" stroke="${shade}" stroke-width="3.4" opacity=".5"/>`,
  denim: ({ light }) =>
    `width="7" height="7"><path d="M-1 8L8 -1M-1 1L1 -1M6 8L8 6" stroke="${light}" stroke-width="1" opacity=".3"/>`,
  wool: ({ shade, light }) =>
    `width="23" height="19"><path d="M2 4l5 1M13 2l4 2M8 11l5-1M18 14l4 1M3 16l4-1" stroke="${shade}" stroke-width="1.6" opacity=".3"/><path d="M9 6l4 1M1 10l4-1M15 9l4 1M11 16l4 1" stroke="${light}" stroke-width="1.4" opacity=".28"/>`,
  dots: () =>
    `width="38" height="38"><g fill="#fff" opacity=".85"><circle cx="9" cy="9" r="3.4"/><circle cx="28" cy="28" r="3.4"/></g>`,
  flowers: ({ seam }) =>
    `width="92" height="84"><g fill="#fff6e6" opacity=".92"><path id="f" d="M22 12c6-7 12 0 7 5 8 1 6 10-1 8 1 8-8 9-9 1-6 5-12-2-6-6-8-2-4-11 3-8-1-6 3-7 6 0z"/><path d="M68 52c5-6 10 0 6 4 7 1 5 9-1 7 1 7-7 8-8 1-5 4-10-2-5-5-7-2-3-9 3-7-1-5 2-6 5 0z"/></g><g fill="#e9b04a"><circle cx="21" cy="19" r="3"/><circle cx="67" cy="58" r="2.6"/></g><path d="M44 26q8 4 6 12M6 60q9-1 12 8M84 12q-6 4-4 12" fill="none" stroke="${seam}" stroke-width="3" stroke-linecap="round" opacity=".7"/>`,
  stripes: () => `width="22" height="40"><path d="M6 0V40" stroke="#fdfcfa" stroke-width="9"/>`,
  hoops: () => `width="40" height="56"><path d="M0 14H40" stroke="#fbf6ec" stroke-width="20"/>`,
  check: ({ seam, light }) =>
    `width="96" height="96"><g opacity=".5"><path d="M0 20H96M20 0V96" stroke="${seam}" stroke-width="22" opacity=".5"/><path d="M0 66H96M66 0V96" stroke="${light}" stroke-width="5"/></g>`,
  quilt: ({ seam }) =>
    `width="70" height="70"><path d="M0 0L70 70M70 0L0 70" stroke="${seam}" stroke-width="2" opacity=".5"/>`,
};

/** Depth up to which a piece is small. */
const small = 16;

const rings = [1, 2, 3, 4, 5, 6, 7, 8];

/** The soft shadow of a piece on what lies below it. A blurring filter would take longer than the whole picture. */
function shadow(id: string, depth: number): string {
  const strokes = rings.map(
    (ring) => `<use href="#${id}" stroke-width="${Math.round(((depth + 20) * ring) / rings.length)}"/>`,
  );
  return `<g transform="translate(0 ${depth / 5 + 2})" fill="none" stroke="#000" stroke-opacity=".011" stroke-linejoin="round">${strokes.join("")}</g>`;
}

const mirrored = (relief: Relief): Relief => ({
  ...relief,
  ...(relief.folds && { folds: relief.folds.map(otherSide) }),
  ...(relief.lights && { lights: relief.lights.map(otherSide) }),
  ...(relief.over && { over: `<g transform="scale(-1 1)">${relief.over}</g>` }),
});

export function createPen(worn = false): Pen {
  const definitions = [
    '<filter id="soft" color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation="8"/></filter>',
  ];
  const patterns = new Map<string, string>();
  let count = 0;

  const pattern = (cloth: Cloth, texture: Texture): string => {
    const known = patterns.get(texture + cloth.base);
    if (known) return known;
    const id = `t${patterns.size}`;
    patterns.set(texture + cloth.base, id);
    definitions.push(`<pattern id="${id}" patternUnits="userSpaceOnUse" ${textures[texture](cloth)}</pattern>`);
    return id;
  };

  const pen: Pen = {
    definitions: () => `<defs>${definitions.join("")}</defs>`,
    part(outline, cloth, { folds = [], lights = [], depth = 30, over = "" } = {}) {
      const id = `p${count++}`;
      definitions.push(`<path id="${id}" d="${outline}"/><clipPath id="${id}c"><use href="#${id}"/></clipPath>`);
      const texture = cloth.texture ? `<use href="#${id}" fill="url(#${pattern(cloth, cloth.texture)})"/>` : "";
      const edge = `<use href="#${id}" fill="none" stroke="${cloth.shade}" stroke-width="${depth}" opacity=".6"/>`;
      const shade = folds.length ? `<path d="${folds.join("")}" fill="${cloth.shade}" opacity=".75"/>` : "";
      const light = lights.length ? `<path d="${lights.join("")}" fill="${cloth.light}" opacity=".5"/>` : "";
      // On small pieces nobody sees whether the shade is blurred.
      const soft = depth > small ? ' filter="url(#soft)"' : ' opacity=".4"';
      return (
        `${shadow(id, depth)}<use href="#${id}" fill="${cloth.base}"/>${texture}` +
        `<g clip-path="url(#${id}c)">${over}<g${soft}>${edge}${shade}${light}</g></g>` +
        `<use href="#${id}" fill="none" stroke="${cloth.seam}" stroke-width="2" stroke-linejoin="round" opacity=".5"/>`
      );
    },
    inside: (outline, cloth, depth, tone = cloth.inside) =>
      worn ? "" : pen.part(outline, { ...cloth, base: tone }, { depth }),
    pair: (outline, cloth, relief = {}) =>
      pen.part(outline, cloth, relief) + pen.part(otherSide(outline), cloth, mirrored(relief)),
    sleeves(outline, cloth, relief, hang) {
      if (!worn) return pen.pair(outline, cloth, relief);
      return (
        `<g transform="rotate(${hang} 164 312)">${pen.part(outline, cloth, relief)}</g>` +
        `<g transform="rotate(${-hang} -164 312)">${pen.part(otherSide(outline), cloth, mirrored(relief))}</g>`
      );
    },
  };
  return pen;
}

/** A row of stitches on top of the cloth. */
export const stitches = (path: string, cloth: Cloth, width = 2.4): string =>
  `<path d="${path}" fill="none" stroke="${cloth.seam}" stroke-width="${width}" stroke-dasharray="8 5" opacity=".6"/>`;

/** A seam, the edge of a pocket, a crease that was ironed in. */
export const line = (path: string, cloth: Cloth, width = 2.6): string =>
  `<path d="${path}" fill="none" stroke="${cloth.seam}" stroke-width="${width}" stroke-linecap="round" opacity=".7"/>`;

export const button = (x: number, y: number, colour: string, radius = 7): string =>
  `<circle cx="${x}" cy="${y + 2}" r="${radius}" fill="#000" opacity=".25"/><circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" stroke="#0003" stroke-width="1.5"/><path d="M${x - 2} ${y - 2}h.1M${x + 2} ${y - 2}h.1M${x - 2} ${y + 2}h.1M${x + 2} ${y + 2}h.1" stroke="#0008" stroke-width="2" stroke-linecap="round"/>`;

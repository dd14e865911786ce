/** Draws pieces of cloth: each one filled, textured, shaded softly inside its own outline, and edged. */
import type { Cloth, Texture } from "./cloth";
import { otherSide } from "./outline";
import { textures } from "./textures";

interface Relief {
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

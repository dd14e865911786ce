/** Draws pieces of cloth: each one filled, textured, shaded softly inside its own outline, and edged. */
import type { Cloth, Texture } from "./cloth";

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
  stripes: () => `width="40" height="34"><path d="M0 8H40" stroke="#fbfaf7" stroke-width="11"/>`,
  check: ({ seam, light }) =>
    `width="96" height="96"><g opacity=".5"><path d="M0 20H96M20 0V96" stroke="${seam}" stroke-width="22" opacity=".5"/><path d="M0 66H96M66 0V96" stroke="${light}" stroke-width="5"/></g>`,
  quilt: ({ seam }) =>
    `width="70" height="70"><path d="M0 0L70 70M70 0L0 70" stroke="${seam}" stroke-width="2" opacity=".5"/>`,
};

export function createPen(): Pen {
  const definitions: string[] = [
    `<filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="9"/></filter>`,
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

  return {
    definitions: () => `<defs>${definitions.join("")}</defs>`,
    part(outline, cloth, { folds = [], lights = [], depth = 30, over = "" } = {}) {
      const id = `p${count++}`;
      definitions.push(`<path id="${id}" d="${outline}"/><clipPath id="${id}c"><use href="#${id}"/></clipPath>`);
      const texture = cloth.texture ? `<use href="#${id}" fill="url(#${pattern(cloth, cloth.texture)})"/>` : "";
      const edge = `<use href="#${id}" fill="none" stroke="${cloth.shade}" stroke-width="${depth}" opacity=".6"/>`;
      const shade = folds.length ? `<path d="${folds.join("")}" fill="${cloth.shade}" opacity=".75"/>` : "";
      const light = lights.length ? `<path d="${lights.join("")}" fill="${cloth.light}" opacity=".6"/>` : "";
      return (
        `<use href="#${id}" fill="${cloth.base}"/>${texture}` +
        `<g clip-path="url(#${id}c)">${over}<g filter="url(#soft)">${edge}${shade}${light}</g></g>` +
        `<use href="#${id}" fill="none" stroke="${cloth.seam}" stroke-width="2.4" stroke-linejoin="round" opacity=".55"/>`
      );
    },
  };
}

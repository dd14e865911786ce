/** The tones that one colour of cloth takes in light and shade. */

export interface Cloth {
  base: string;
  /** In folds and towards the edges. */
  shade: string;
  light: string;
  /** Seams and outlines. */
  seam: string;
  /** Inside of the garment, seen at neck and hem. */
  inside: string;
  texture?: Texture;
}

export type Texture = "knit" | "rib" | "denim" | "wool" | "dots" | "flowers" | "stripes" | "check" | "quilt";

type Tone = [hue: number, saturation: number, lightness: number];

function toTone(colour: string): Tone {
  const [r = 0, g = 0, b = 0] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255);
  const [high, low] = [Math.max(r, g, b), Math.min(r, g, b)];
  const [span, lightness] = [high - low, (high + low) / 2];
  if (!span) return [0, 0, lightness];
  const sector = high === r ? (g - b) / span : high === g ? (b - r) / span + 2 : (r - g) / span + 4;
  return [(sector * 60 + 360) % 360, span / (1 - Math.abs(2 * lightness - 1)), lightness];
}

function toColour([hue, saturation, lightness]: Tone): string {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (n: number) => {
    const k = (n + hue / 30) % 12;
    const value = lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}

/** Dark cloth shows its folds by the light on them, pale cloth by greyish shade. */
export function cloth(colour: string, texture?: Texture): Cloth {
  const [hue, saturation, lightness] = toTone(colour);
  const tone = (factor: number, add = 0, richness = 1) =>
    toColour([hue, Math.min(1, saturation * richness), Math.min(1, Math.max(0, lightness * factor + add))]);
  return {
    base: colour,
    shade: lightness > 0.82 ? tone(0.78, 0, 0.7) : tone(0.62, 0, 1.05),
    light: tone(0.8, lightness < 0.3 ? 0.2 : 0.24, 0.9),
    seam: lightness > 0.82 ? tone(0.66, 0, 0.6) : tone(0.45, 0, 1),
    inside: tone(0.5, 0, 0.9),
    ...(texture && { texture }),
  };
}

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

export type Texture = "knit" | "rib" | "wool" | "dots" | "flowers" | "stripes" | "hoops";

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

/** In shade and light a colour keeps about its chroma; its lightness moves. */
export function cloth(colour: string, texture?: Texture): Cloth {
  const [hue, saturation, lightness] = toTone(colour);
  const chroma = saturation * Math.min(lightness, 1 - lightness);
  const tone = (target: number, richness: number) => {
    const reach = Math.min(target, 1 - target);
    return toColour([hue, reach ? Math.min(0.95, (chroma * richness) / reach) : 0, target]);
  };
  const pale = lightness > 0.85;
  return {
    base: colour,
    shade: tone(lightness * (pale ? 0.8 : 0.7), pale ? 1.6 : 1.05),
    light: pale ? "#ffffff" : tone(lightness + (1 - lightness) * 0.34, 0.9),
    seam: tone(lightness * (pale ? 0.6 : 0.48), pale ? 1.8 : 0.9),
    inside: tone(lightness * (pale ? 0.74 : 0.56), pale ? 1.6 : 0.9),
    ...(texture && { texture }),
  };
}

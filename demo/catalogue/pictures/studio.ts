/** The photographer's studio: light ground, soft shadow, and a camera that frames any part of the drawing. */
import type { Pen } from "./pen";

export interface View {
  /** Middle of the picture in the drawing's coordinates, and the height that it shows. */
  x: number;
  y: number;
  height: number;
  /** Height of the floor that the subject stands on; without it the subject lies on paper. */
  floor?: number;
}

const side = 1000;

/**
 * A square picture, or an upright one. Its ground reaches far beyond the frame, so that an `img` of any other ratio is
 * filled without bars; the subject keeps to the middle four fifths, so that an upright crop loses nothing.
 */
export function photograph(subject: string, pen: Pen, view: View, size: number, upright = false): string {
  const width = upright ? side * 0.8 : side;
  const scale = side / view.height;
  const place = `translate(${width / 2} ${side / 2}) scale(${scale.toFixed(4)}) translate(${-view.x} ${-view.y})`;
  const floor =
    view.floor === undefined
      ? ""
      : '<radialGradient id="floor"><stop stop-color="#4a3f35" stop-opacity=".34"/><stop offset="1" stop-color="#4a3f35" stop-opacity="0"/></radialGradient>' +
        `<ellipse cx="${view.x}" cy="${view.floor}" rx="260" ry="26" fill="url(#floor)"/>`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${(size * width) / side}" height="${size}" viewBox="0 0 ${width} ${side}">` +
    '<defs><radialGradient id="ground" gradientUnits="userSpaceOnUse" cx="470" cy="400" r="900"><stop stop-color="#f8f6f3"/><stop offset="1" stop-color="#e9e5e0"/></radialGradient></defs>' +
    `${pen.definitions()}<path d="M-1000-1000H2000V2000H-1000Z" fill="url(#ground)"/>` +
    `<g transform="${place}">${floor}${subject}</g></svg>`
  );
}

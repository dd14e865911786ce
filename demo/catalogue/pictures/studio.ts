/** The photographer's studio: light ground, soft shadow, and a camera that frames any part of the drawing. */
import type { Pen } from "./pen";

export interface View {
  /** Middle of the picture in the drawing's coordinates, and the height that it shows. */
  x: number;
  y: number;
  height: number;
  /** Turned clockwise, degrees. */
  turn?: number;
  /** Height of the floor that the subject stands on; without it the subject lies on paper. */
  floor?: number;
}

const side = 1000;

/**
 * A square picture. Its ground reaches far beyond the frame, so that an `img` of any other ratio is filled without
 * bars; the subject keeps to the middle four fifths, so that an upright crop loses nothing.
 */
export function photograph(subject: string, pen: Pen, view: View, size: number): string {
  const scale = side / view.height;
  const place = `translate(${side / 2} ${side / 2}) scale(${scale.toFixed(4)}) rotate(${view.turn ?? 0}) translate(${-view.x} ${-view.y})`;
  const shadow =
    view.floor === undefined
      ? `<filter id="lie" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="${Math.round(12 / scale)}" stdDeviation="${Math.round(13 / scale)}" flood-color="#4a3f35" flood-opacity=".28"/></filter>`
      : `<radialGradient id="floor"><stop stop-color="#4a3f35" stop-opacity=".34"/><stop offset="1" stop-color="#4a3f35" stop-opacity="0"/></radialGradient>`;
  const stand =
    view.floor === undefined ? "" : `<ellipse cx="${view.x}" cy="${view.floor}" rx="260" ry="26" fill="url(#floor)"/>`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 ${side} ${side}">` +
    `<defs><radialGradient id="ground" gradientUnits="userSpaceOnUse" cx="470" cy="400" r="900"><stop stop-color="#f8f6f3"/><stop offset="1" stop-color="#e9e5e0"/></radialGradient>${shadow}</defs>` +
    `${pen.definitions()}<path d="M-1000-1000H2000V2000H-1000Z" fill="url(#ground)"/>` +
    `<g transform="${place}">${stand}<g${view.floor === undefined ? ' filter="url(#lie)"' : ""}>${subject}</g></g></svg>`
  );
}

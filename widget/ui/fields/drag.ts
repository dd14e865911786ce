/** The drag of a slider challenge, as the services that judge it expect it. */

export type Point = [x: number, y: number];

export interface Drag {
  /** Of the touch and of the completing move, in ms. */
  beganAt: number;
  endedAt: number;
  /** On the page, in whole pixels: the touch, then every move. */
  points: Point[];
  /** Of the track, in the visible area. */
  left: number;
  width: number;
}

/** Where the knob stands under a finger at `x` of the visible area; the track's own place is not taken off. */
export function knobUnder(x: number, track: number, knob: number): { offset: number; complete: boolean } {
  const end = track - knob;
  const offset = x - knob / 2;
  return { offset: Math.min(Math.max(offset, 0), end), complete: offset > end };
}

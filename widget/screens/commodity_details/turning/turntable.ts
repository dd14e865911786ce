/**
 * The goods on a turntable: one photo at a time in a square of 1000 × 1000 units. Dragging turns them, or moves the
 * photo while it is enlarged; a flick coasts on.
 */
export const side = 1000;
export const framesPerTurn = 72;

/** The distance that turns the goods by one photo. */
const stepThreshold = (3 * (360 / framesPerTurn) * side) / 768;
const friction = 0.9;
const standstill = 0.1;
const maxZoom = 4;
/** Milliseconds between two photos of the automatic spin, and between the taps of a double tap. */
const spinPause = 1000 / 25;
const doubleTapPause = 400;

export interface Point {
  x: number;
  y: number;
}

type Direction = -1 | 0 | 1;

export interface Turntable {
  /** The photo in view, and those that have come. */
  column: number;
  loaded: readonly number[];
  /** Which of the product's two labels is in view. */
  label: 0 | 1 | undefined;
  zoom: number;
  /** Top left corner of the photo. */
  offset: Point;
  /** While pressed: where the pointer is, how far its last move went, and how far it is since the last turn. */
  press: { at: Point; moved: Point; sum: number } | undefined;
  /** A press that may become the first half of a double tap. */
  tap: { at: Point; time: number } | undefined;
  /** The zoom that a double tap has started. */
  zooming: { about: Point; to: "in" | "out" } | undefined;
  velocity: Point;
  coastSum: number;
  spin: Direction;
  spunAt: number;
}

export type Input =
  | { is: "loaded"; column: number }
  | { is: "press"; at: Point; time: number }
  | { is: "move"; at: Point }
  | { is: "release" }
  /** The press ends without a flick: a second finger came, or the page took it for scrolling. */
  | { is: "cancel" }
  | { is: "zoom"; about: Point; factor: number }
  /** An arrow key. */
  | { is: "nudge"; by: Point }
  | { is: "spinButton" }
  /** The device was turned. */
  | { is: "fit" }
  | { is: "frame"; time: number };

const still: Point = { x: 0, y: 0 };

export const start: Turntable = {
  column: 0,
  loaded: [],
  label: undefined,
  zoom: 1,
  offset: still,
  press: undefined,
  tap: undefined,
  zooming: undefined,
  velocity: still,
  coastSum: 0,
  spin: 0,
  spunAt: 0,
};

export function step(state: Turntable, input: Input): Turntable {
  switch (input.is) {
    case "loaded":
      return { ...state, loaded: [...state.loaded, input.column] };
    case "press":
      return press(state, input.at, input.time);
    case "move":
      return move(state, input.at);
    case "release":
      return release(state);
    case "cancel":
      return { ...state, press: undefined, tap: undefined };
    case "zoom":
      return zoomBy(state, input.factor, input.about);
    case "nudge":
      return state.zoom > 1 ? pan(state, { x: -input.by.x, y: -input.by.y }) : turn(state, input.by.x);
    case "spinButton":
      return { ...state, spin: state.spin === 0 ? directionOf(state.velocity.x) : 0, velocity: still };
    case "fit":
      return { ...state, zoom: 1, offset: still, velocity: still, coastSum: 0, zooming: undefined };
    case "frame":
      return zoomOn(state.press ? state : coast(spinOn(state, input.time)));
  }
}

const directionOf = (distance: number): Direction => (distance < 0 ? -1 : 1);
const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);
const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

function labelAt(column: number): Turntable["label"] {
  if (column >= 1 && column <= 30) return 0;
  return column >= 32 && column <= 61 ? 1 : undefined;
}

/** One photo on, however far the push went; never onto one that has not come. */
function turn(state: Turntable, push: number): Turntable {
  const column = (state.column + Math.sign(push) + framesPerTurn) % framesPerTurn;
  if (column !== 0 && !state.loaded.includes(column)) return state;
  return { ...state, column, label: labelAt(column) ?? state.label };
}

/** The photo always covers the whole square. */
function pan(state: Turntable, by: Point): Turntable {
  const least = side - side * state.zoom;
  return {
    ...state,
    offset: { x: within(state.offset.x + by.x, least, 0), y: within(state.offset.y + by.y, least, 0) },
  };
}

/** What lies under the point stays there. */
function zoomBy(state: Turntable, factor: number, about: Point): Turntable {
  const zoom = within(state.zoom * factor, 1, maxZoom);
  const shrunk = 1 - zoom / state.zoom;
  return pan({ ...state, zoom }, { x: (about.x - state.offset.x) * shrunk, y: (about.y - state.offset.y) * shrunk });
}

function press(state: Turntable, at: Point, time: number): Turntable {
  const held = { ...state, press: { at, moved: still, sum: 0 }, velocity: still };
  const first = state.tap;
  if (!first || time - first.time >= doubleTapPause) return { ...held, tap: { at, time } };
  if (distance(first.at, at) >= 50) return { ...held, tap: undefined };
  return { ...held, tap: undefined, zooming: { about: at, to: state.zoom <= 1.2 ? "in" : "out" } };
}

function move(state: Turntable, at: Point): Turntable {
  if (!state.press) return state;
  const moved = { x: at.x - state.press.at.x, y: at.y - state.press.at.y };
  const sum = state.press.sum + moved.x;
  const tap = state.tap && distance(state.tap.at, at) <= 40 ? state.tap : undefined;
  const dragged = { ...state, tap, press: { at, moved, sum: 0 } };
  if (state.zoom > 1) return pan(dragged, moved);
  if (Math.abs(sum) <= stepThreshold) return { ...dragged, press: { at, moved, sum } };
  return turn({ ...dragged, spin: state.spin && directionOf(sum) }, sum);
}

function release(state: Turntable): Turntable {
  if (!state.press) return state;
  const spinning = state.spin !== 0 && state.zoom === 1;
  return { ...state, press: undefined, velocity: spinning ? still : state.press.moved };
}

function spinOn(state: Turntable, time: number): Turntable {
  if (state.spin === 0 || time - state.spunAt <= spinPause) return state;
  return turn({ ...state, spunAt: time }, state.spin);
}

const slowed = (speed: number) => (Math.abs(speed * friction) < standstill ? 0 : speed * friction);

function coast(state: Turntable): Turntable {
  if (state.velocity.x === 0 && state.velocity.y === 0) return state;
  const velocity = { x: slowed(state.velocity.x), y: slowed(state.velocity.y) };
  if (state.zoom > 1) return pan({ ...state, velocity }, velocity);
  const coastSum = state.coastSum + velocity.x;
  if (Math.abs(coastSum) <= stepThreshold) return { ...state, velocity, coastSum };
  return turn({ ...state, velocity, coastSum: 0 }, coastSum);
}

function zoomOn(state: Turntable): Turntable {
  if (!state.zooming) return state;
  const { about, to } = state.zooming;
  const zoomed = zoomBy(state, to === "in" ? 1.07 : 0.93, about);
  const there = to === "in" ? zoomed.zoom > 2 : zoomed.zoom === 1;
  return there ? { ...zoomed, zooming: undefined } : zoomed;
}

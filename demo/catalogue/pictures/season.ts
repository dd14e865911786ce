/** The season's picture on the app's home: three of its outfits side by side. */
import { rowOf } from "../goods";
import { createPen } from "./pen";
import { dressed } from "./photographs";

/** From back to front; `x` and `drop` place each person in the drawing's own measure. */
const people = [
  { code: "M100117", colour: "09", x: 965, drop: -14 },
  { code: "M100101", colour: "10", x: 235, drop: -6 },
  { code: "M100101", colour: "09", x: 600, drop: 0 },
];

export function seasonPicture(): string {
  const pen = createPen(true);
  const drawn = people.map(({ code, colour, x, drop }) => {
    const row = rowOf(code);
    return row ? `<g transform="translate(${x} ${drop})">${dressed(pen, row, colour)}</g>` : "";
  });
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="625" viewBox="0 128 1200 1000">${pen.definitions()}` +
    `<path d="M0 0H1200V1200H0Z" fill="#efe0d2"/><circle cx="600" cy="760" r="520" fill="#e6cdb8"/>${drawn.join("")}</svg>`
  );
}

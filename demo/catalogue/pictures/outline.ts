/**
 * Outlines of clothes. All drawings share the coordinates of a standing body: x = 0 is its middle axis,
 * y = 0 the top of the head, y = 1600 the soles. Paths use absolute M, L, C and Q only.
 */

interface Segment {
  /** Control points, then the end point. */
  points: [number, number][];
}

function segments(path: string): Segment[] {
  return [...path.matchAll(/[MLCQ]([^MLCQZ]*)/g)].flatMap(([command, numbers = ""]) => {
    const values = numbers
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    const size = { M: 1, L: 1, Q: 2, C: 3 }[command[0] as "M"];
    const points = Array.from({ length: values.length / 2 }, (_, i): [number, number] => [
      values[2 * i] ?? 0,
      values[2 * i + 1] ?? 0,
    ]);
    return Array.from({ length: points.length / size }, (_, i) => ({ points: points.slice(i * size, (i + 1) * size) }));
  });
}

const letter = ["", "L", "Q", "C"];
const write = (points: [number, number][]) => `${letter[points.length]}${points.flat().join(" ")}`;

/** The whole outline of a symmetrical shape from its right half, drawn from the middle axis back to the middle axis. */
export function whole(half: string): string {
  const [start, ...rest] = segments(half);
  const from = start?.points[0] ?? [0, 0];
  const ends = [from, ...rest.map(({ points }) => points[points.length - 1] ?? from)];
  const back = rest.map(({ points }, i) => [...points.slice(0, -1).reverse(), ends[i] ?? from]).reverse();
  const left = back.map((points) => write(points.map(([x, y]): [number, number] => [-x, y])));
  return `M${from.join(" ")}${rest.map(({ points }) => write(points)).join("")}${left.join("")}Z`;
}

/** The same shape on the other side of the body. */
export function otherSide(path: string): string {
  let isX = false;
  return path.replace(/[A-Z]|-?[\d.]+/g, (token) => {
    if (/[A-Z]/.test(token)) {
      isX = true;
      return token;
    }
    const value = isX ? -Number(token) : Number(token);
    isX = !isX;
    return ` ${value}`;
  });
}

/** A fold of cloth: a long lens from one point over a bend to another, pointed at both ends. */
export function fold(x1: number, y1: number, bendX: number, bendY: number, x2: number, y2: number, width = 14): string {
  const length = Math.hypot(x2 - x1, y2 - y1) || 1;
  const [dx, dy] = [(-(y2 - y1) / length) * width, ((x2 - x1) / length) * width];
  const at = (value: number) => Math.round(value);
  return `M${x1} ${y1}Q${at(bendX + dx)} ${at(bendY + dy)} ${x2} ${y2}Q${at(bendX - dx)} ${at(bendY - dy)} ${x1} ${y1}Z`;
}

import { answer } from "../call";

/** The page that a path names by its number and size; `total` counts all. */
export function pageOf<T>(all: T[], [page = "1", size = "10"]: string[], record: (one: T) => unknown): Response {
  const start = (Number(page) - 1) * Number(size);
  return answer(all.slice(start, start + Number(size)).map(record), all.length);
}

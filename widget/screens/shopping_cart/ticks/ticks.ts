/** The rules of ticking. Lines and groups hold their own ticks; whether "all" is ticked follows from them. */
import type { ReadonlySignal, Signal } from "@preact/signals";
import type { LineStatus } from "../lines/lineStatus";

export interface TickLine {
  /** None where a line is never ordered from the cart. */
  ticked: Signal<boolean> | undefined;
  /** Only a normal line can be ticked; whatever makes it another one also unticks it. */
  status: ReadonlySignal<LineStatus>;
}

export interface TickGroup {
  /** A state of its own: a group may be ticked although one of its lines can't be. */
  ticked: Signal<boolean>;
  lines: readonly TickLine[];
}

const isOpen = ({ status }: TickLine) => status.value.level === "normal";

/** A line that can't be ticked keeps its group from becoming ticked line by line. */
export function tapLine(groups: readonly TickGroup[], line: TickLine): void {
  if (!line.ticked || !isOpen(line)) return;
  line.ticked.value = !line.ticked.value;
  const group = groups.find(({ lines }) => lines.includes(line));
  if (group) group.ticked.value = group.lines.every(({ ticked }) => ticked?.value !== false);
}

export function setTicks(groups: readonly TickGroup[], on: boolean): void {
  for (const group of groups) {
    group.ticked.value = on;
    for (const line of group.lines) if (line.ticked && isOpen(line)) line.ticked.value = on;
  }
}

export function allTicked(groups: readonly TickGroup[]): boolean {
  return (
    groups.length > 0 &&
    groups.every(
      ({ ticked, lines }) => ticked.value && lines.every((line) => line.ticked?.value !== false || !isOpen(line)),
    )
  );
}

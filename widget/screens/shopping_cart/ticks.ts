/** What the customer has ticked. Whether "all" is ticked follows from these two. */
export interface Ticks {
  lines: ReadonlySet<string>;
  /** A state of its own: a group may be ticked although one of its lines can't be. */
  groups: ReadonlySet<string>;
}

/** A group as far as ticking goes: its lines that have a tick, `open` when it can be set now. */
export interface TickGroup {
  id: string;
  lines: { id: string; open: boolean }[];
}

export type TickTap = { line: string } | { group: string } | "all";

export const noTicks: Ticks = { lines: new Set(), groups: new Set() };

export function allTicked(ticks: Ticks, groups: readonly TickGroup[]): boolean {
  return (
    groups.length > 0 &&
    groups.every(
      ({ id, lines }) => ticks.groups.has(id) && lines.every((line) => !line.open || ticks.lines.has(line.id)),
    )
  );
}

export function tapTick(ticks: Ticks, groups: readonly TickGroup[], tap: TickTap): Ticks {
  if (tap === "all") return allTicked(ticks, groups) ? noTicks : setGroups(noTicks, groups, true);
  if ("line" in tap) return tapLine(ticks, groups, tap.line);
  const group = groups.filter(({ id }) => id === tap.group);
  return setGroups(ticks, group, !ticks.groups.has(tap.group));
}

function tapLine(ticks: Ticks, groups: readonly TickGroup[], id: string): Ticks {
  const group = groups.find(({ lines }) => lines.some((line) => line.id === id && line.open));
  if (!group) return ticks;
  const lines = changed(ticks.lines, [id], !ticks.lines.has(id));
  // A line that can't be ticked keeps its group from becoming ticked line by line.
  const whole = group.lines.every((line) => lines.has(line.id));
  return { lines, groups: changed(ticks.groups, [group.id], whole) };
}

function setGroups(ticks: Ticks, groups: readonly TickGroup[], on: boolean): Ticks {
  const open = groups.flatMap(({ lines }) => lines.filter((line) => line.open).map((line) => line.id));
  return {
    lines: changed(ticks.lines, open, on),
    groups: changed(
      ticks.groups,
      groups.map(({ id }) => id),
      on,
    ),
  };
}

/** A line whose tick has gone, for its quantity can't be had, is no longer ticked; its group keeps its own tick. */
export function clearTick(ticks: Ticks, line: string): Ticks {
  return ticks.lines.has(line) ? { ...ticks, lines: changed(ticks.lines, [line], false) } : ticks;
}

function changed(set: ReadonlySet<string>, ids: readonly string[], on: boolean): ReadonlySet<string> {
  const next = new Set(set);
  for (const id of ids) {
    if (on) next.add(id);
    else next.delete(id);
  }
  return next;
}

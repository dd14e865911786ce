import { batch, computed, type ReadonlySignal, signal } from "@preact/signals";
import { didNotCome, type Progress, reader } from "./reading";

interface Page<T> {
  items: T[];
  /** Records in the whole list. */
  total: number;
  /** Records on a full page, where the back end has chosen another number than was asked for. */
  size?: number;
}

export interface PagedList<T, P = never> {
  items: ReadonlySignal<T[]>;
  /** Absent until the first page has come. */
  total: ReadonlySignal<number | undefined>;
  /** How far the page asked for last has come. */
  progress: ReadonlySignal<Progress>;
  /** Nothing more to ask for. */
  ended: ReadonlySignal<boolean>;
  /** Reads the next page, unless one is on its way or none is left. */
  more(): Promise<void>;
  /** Starts over, for another query: what is still on its way for the old one is dropped. */
  restart(load?: Source<T, P>["load"]): Promise<void>;
  /** For records that may have changed: they stay until the first page has come, and go if it doesn't. */
  reread(load?: Source<T, P>["load"]): Promise<void>;
  /** Goes over to another query once its first page has come; until then, and if it doesn't, the list stays. */
  switchTo(load: Source<T, P>["load"]): Promise<void>;
  /** Takes out a record that the back end no longer has. */
  remove(key: string): Promise<void>;
}

interface Source<T, P> {
  size: number;
  /** Pages count from 1. Nothing means that the page did not come: it is asked for again. */
  load: (page: number) => Promise<P | undefined>;
  key: (item: T) => string;
  /** Hears of each page that is taken into the list, and of none that came too late. */
  onPage?: (reply: P, page: number) => void;
}

/** A long list, read page by page; `ListEnd` below its rows asks for them. */
export function pagedList<T, P extends Page<T> = Page<T>>(source: Source<T, P & Page<T>>): PagedList<T, P & Page<T>> {
  const { key, onPage } = source;
  let { load } = source;
  const size = signal(source.size);
  const items = signal<T[]>([]);
  const total = signal<number>();
  const pages = signal(0);
  /** Up to so many of the rows have gone elsewhere since they were read. */
  const gone = signal(0);
  const ended = computed(() => {
    const seen = Math.max(pages.value * size.value, items.value.length - gone.value);
    return total.value !== undefined && seen >= total.value;
  });
  const { progress, read } = reader();

  /** What the list hasn't yet: records move up when others before them go. */
  function newTo(known: T[], more: T[]): T[] {
    const keys = new Set(known.map(key));
    return more.filter((item) => !keys.has(key(item)));
  }

  /**
   * Reads a page, and what has slipped past it. Say the list has pages 1 and 2, and another screen deletes a record of
   * page 1: all others move up, and the first one of page 3 is now the last of page 2, where nobody would look again. A
   * smaller `total` tells of that. The pages before are then read again, back to one whose first record the list has.
   *
   * `total` is taken from those pages too: past the end of a list the back end may send 0.
   */
  async function readPage(page: number, ask = load): Promise<(P & Page<T>) | undefined> {
    const reply = await ask(page);
    if (!reply || page === 1 || reply.total >= (total.value ?? 0)) return reply;
    const [first] = reply.items;
    if (first !== undefined && newTo(items.value, [first]).length === 0) return reply;
    const before = await readPage(page - 1, ask);
    return before && { ...reply, total: before.total, items: [...newTo(reply.items, before.items), ...reply.items] };
  }

  async function add(page: number): Promise<void> {
    await read(
      () => readPage(page),
      (reply) => take(reply, page, items.value),
    );
  }

  function take(reply: P & Page<T>, page: number, before: T[]): void {
    batch(() => {
      gone.value = before.length && gone.value + Math.max((total.value ?? 0) - reply.total, 0);
      items.value = [...before, ...newTo(before, reply.items)];
      total.value = reply.total;
      size.value = reply.size ?? source.size;
      pages.value = page;
      onPage?.(reply, page);
    });
  }

  function clear(): void {
    batch(() => {
      items.value = [];
      total.value = undefined;
      pages.value = 0;
    });
  }

  return {
    items,
    total,
    progress,
    ended,
    async more() {
      if (progress.value !== "loading" && !ended.value) await add(pages.value + 1);
    },
    restart(other = load) {
      load = other;
      clear();
      return add(1);
    },
    async reread(other = load) {
      load = other;
      const reply = await read(
        () => other(1),
        (first) => take(first, 1, []),
      );
      if (!reply && didNotCome(progress.value)) clear();
    },
    async switchTo(other) {
      // A list that shows nothing has nothing to stay with.
      if (total.value === undefined) load = other;
      const reply = await read(
        () => other(1),
        (first) => {
          load = other;
          take(first, 1, []);
        },
      );
      if (!reply && progress.value !== "loading" && total.value !== undefined) progress.value = "ready";
    },
    async remove(removed) {
      batch(() => {
        items.value = items.value.filter((item) => key(item) !== removed);
        if (total.value !== undefined) total.value--;
        // The first record of the next page has moved onto the last one, which therefore counts as not read.
        pages.value = Math.max(pages.value - 1, 0);
      });
      if (!ended.value) await add(pages.value + 1);
    },
  };
}

import { batch, computed, type ReadonlySignal, signal } from "@preact/signals";
import { type Progress, reader } from "./reading";

interface Page<T> {
  items: T[];
  /** Records in the whole list. */
  total: number;
}

export interface PagedList<T> {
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
  restart(): Promise<void>;
  /** Takes out a record that the back end no longer has. */
  remove(key: string): Promise<void>;
}

interface Source<T> {
  size: number;
  /** Pages count from 1. Nothing means that the page did not come: it is asked for again. */
  load: (page: number) => Promise<Page<T> | undefined>;
  key: (item: T) => string;
}

/** A long list, read page by page; `ListEnd` below its rows asks for them. */
export function pagedList<T>({ size, load, key }: Source<T>): PagedList<T> {
  const items = signal<T[]>([]);
  const total = signal<number>();
  const pages = signal(0);
  const ended = computed(() => total.value !== undefined && pages.value * size >= total.value);
  const { progress, read } = reader();

  /** Adds a page, without what the list has already: records move up when others before them go. */
  async function add(page: number): Promise<void> {
    const reply = await read(() => load(page));
    if (!reply) return;
    const known = new Set(items.value.map(key));
    batch(() => {
      items.value = [...items.value, ...reply.items.filter((item) => !known.has(key(item)))];
      total.value = reply.total;
      pages.value = page;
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
    restart() {
      batch(() => {
        items.value = [];
        total.value = undefined;
        pages.value = 0;
      });
      return add(1);
    },
    async remove(gone) {
      batch(() => {
        items.value = items.value.filter((item) => key(item) !== gone);
        if (total.value !== undefined) total.value--;
        // The first record of the next page has moved onto the last one, which therefore counts as not read.
        pages.value = Math.max(pages.value - 1, 0);
      });
      if (!ended.value) await add(pages.value + 1);
    },
  };
}

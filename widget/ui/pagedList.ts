import { computed, type ReadonlySignal, signal } from "@preact/signals";

interface Page<T> {
  items: T[];
  /** Records in the whole list. */
  total: number;
}

export interface PagedList<T> {
  items: ReadonlySignal<T[]>;
  /** Absent until the first page has come. */
  total: ReadonlySignal<number | undefined>;
  /** A page is on its way. */
  loading: ReadonlySignal<boolean>;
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

/** A long list, read page by page. */
export function pagedList<T>({ size, load, key }: Source<T>): PagedList<T> {
  const items = signal<T[]>([]);
  const total = signal<number>();
  const pages = signal(0);
  const loading = signal(false);
  const ended = computed(() => total.value !== undefined && pages.value * size >= total.value);
  let query = 0;

  /** Adds a page, without what the list has already: records move up when others before them go. */
  async function read(page: number): Promise<void> {
    const asked = query;
    loading.value = true;
    const reply = await load(page);
    if (asked !== query) return;
    loading.value = false;
    if (!reply) return;
    const known = new Set(items.value.map(key));
    items.value = [...items.value, ...reply.items.filter((item) => !known.has(key(item)))];
    total.value = reply.total;
    pages.value = page;
  }

  return {
    items,
    total,
    loading,
    ended,
    async more() {
      if (!loading.value && !ended.value) await read(pages.value + 1);
    },
    restart() {
      query++;
      items.value = [];
      total.value = undefined;
      pages.value = 0;
      return read(1);
    },
    async remove(gone) {
      items.value = items.value.filter((item) => key(item) !== gone);
      if (total.value !== undefined) total.value--;
      if (pages.value > 0) await read(pages.value);
    },
  };
}

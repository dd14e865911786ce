/*
 * Runs the list against small back ends in memory, whose records can go and whose replies can be
 * lost between two calls. What counts is which pages were asked for, in order, and which rows the
 * list then holds. Calls are awaited in turn except where overlapping ones are the point.
 */
import { expect, test, vi } from "vitest";
import { pagedList } from "./pagedList";

vi.mock("../../script/app", () => import("../../script/app.fake"));

/** A back end with this many records, from which some can be taken and whose next pages can be lost. */
function shelf(count: number, size: number) {
  const records = Array.from({ length: count }, (_, at) => `r${at + 1}`);
  const asked: number[] = [];
  const shop = { records, asked, down: false };
  const list = pagedList({
    size,
    key: (record: string) => record,
    load: async (page) => {
      // Noted before the outcome is known, so a lost page counts as asked for too.
      asked.push(page);
      const reply = { items: records.slice((page - 1) * size, page * size), total: records.length };
      return shop.down ? undefined : reply;
    },
  });
  return { shop, list };
}

test.each([
  [11, 10, [1, 2]],
  [10, 5, [1, 2]],
  [0, 10, [1]],
])("%i records by %i take the pages %j and never another", async (count, size, pages) => {
  const { shop, list } = shelf(count, size);
  for (let tries = 0; tries < 5; tries++) await list.more();
  expect(shop.asked).toEqual(pages);
  expect(list.items.value).toHaveLength(count);
});

test("a page that did not come is asked for again, and only one is under way", async () => {
  const { shop, list } = shelf(25, 10);
  await list.more();
  shop.down = true;
  // The second call finds the first one loading and returns without asking, hence a single 2 for
  // this line.
  await Promise.all([list.more(), list.more()]);
  expect(list.progress.value).toBe("failed");
  shop.down = false;
  await list.more();
  expect(shop.asked).toEqual([1, 2, 2]);
  expect(list.items.value).toHaveLength(20);
});

test("deleting a record brings up the one that moved onto its page", async () => {
  const { shop, list } = shelf(25, 10);
  await list.more();
  shop.records.splice(2, 1);
  // Removing leaves 9 rows and sets the paging back to 0, so page 1 is read again; of its ten
  // records only r11 is new.
  await list.remove("r3");
  expect(list.items.value).toHaveLength(10);
  expect(list.items.value.at(-1)).toBe("r11");
  await list.more();
  expect(list.items.value).toHaveLength(20);
});

test.each([
  [22, 1, [1, 2, 1]],
  [35, 11, [1, 2, 3, 2, 1]],
])("of %i records %i go elsewhere, and take none along from between two pages", async (count, gone, asked) => {
  const { shop, list } = shelf(count, 10);
  while (list.items.value.length < gone) await list.more();
  shop.records.splice(0, gone);
  await list.more();
  expect(shop.asked).toEqual(asked);
  // Of 22 records the list now has 21 rows, and the total is 21 too, yet r22 is still to come.
  // Only because the row that went elsewhere is taken off the count does the list not end here.
  while (!list.ended.value) await list.more();
  expect(list.items.value).toEqual(Array.from({ length: count }, (_, at) => `r${at + 1}`));
  expect(list.total.value).toBe(count - gone);
});

test("a further page that is empty, and tells of no records, leaves the count as it is", async () => {
  const counts: number[] = [];
  const list = pagedList({
    size: 10,
    key: (record: string) => record,
    load: async (page) => (page === 1 ? { items: ["r1"], total: 12 } : { items: [], total: 0 }),
    onPage: ({ total }) => counts.push(total),
  });
  while (!list.ended.value) await list.more();
  // Page 2 reports 0, fewer than 12, so page 1 is read again and its total is passed on.
  expect([list.total.value, counts]).toEqual([12, [12, 12]]);
});

test("a reply to an older query is dropped", async () => {
  const { shop, list } = shelf(5, 10);
  const overtaken = list.more();
  shop.records.splice(0, 5, "other");
  // The restart takes a newer turn before either answer is in, so the older one is dropped
  // whichever comes first.
  await Promise.all([overtaken, list.restart()]);
  expect(list.items.value).toEqual(["other"]);
});

test("a search that fails leaves the list and its paging to the query before it", async () => {
  const { list } = shelf(25, 10);
  await list.more();
  await list.switchTo(async () => undefined);
  expect(list.progress.value).toBe("ready");
  await list.more();
  expect(list.items.value).toHaveLength(20);

  await list.switchTo(async (page) => ({ items: [`found on ${page}`], total: 11 }));
  // A total of 11 by 10 leaves a second page, and it comes from the new query, which took over
  // with its first page.
  await list.more();
  expect(list.items.value).toEqual(["found on 1", "found on 2"]);
});

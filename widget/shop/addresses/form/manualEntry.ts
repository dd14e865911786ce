/** The address without the outside service: the province from a list, the rest from the back end's own search. */
import { signal } from "@preact/signals";
import type { AreaSuggestion } from "../../../records/addresses";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { pickRegion } from "../../regions/pickRegion";
import { provinces } from "../../regions/regionFiles";
import { manualBody } from "./bodies";
import { manualFault } from "./checks";
import { type Form, goOnAt } from "./formState";
import { left, picked, postcodeOf, type SearchLevel, searchOf, startLevels } from "./levels";

type Search = ReturnType<typeof searchOf>;

/**
 * "failed" is kept apart from an empty list: `suggest` leaves the old rows standing after a
 * failure, but clears them when there was nothing to ask.
 */
async function findAreas(body: Search): Promise<AreaSuggestion[] | "failed"> {
  if (!body) return [];
  const reply = await newDataRequest(api.areaSearchList, { body, auth: false, overlay: "none" });
  return reply ? filled([{ id: "", name: "", zip: "" }], reply.resp) : "failed";
}

export function manualEntry(form: Form) {
  const { stored, t } = form.kind;
  const levels = signal(startLevels(stored));
  /** Of the field that the customer is in. */
  const typed = signal("");
  const rows = signal<AreaSuggestion[]>([]);
  const busy = signal(false);
  const newest = latest();

  // An empty list and a failed read both end as undefined, which `chooseProvince` takes as the
  // sign to read again; the toast here is for the empty list alone.
  async function readProvinces() {
    const all = await provinces();
    if (all?.length === 0) app.toast(t.get_address_fail);
    return all?.length ? all : undefined;
  }
  // Reading starts with the form, and the promise is kept, so a tap during the read waits for it
  // instead of starting a second one.
  let provinceList = readProvinces();

  async function chooseProvince(): Promise<void> {
    if (!(await provinceList)) provinceList = readProvinces();
    const tree = await provinceList;
    const list = { columns: 1, ok: t.complete, cancel: t.cancel, failed: t.get_data_fail } as const;
    const [province] = (tree && (await pickRegion({ tree, ...list }))) ?? [];
    if (!province) return;
    const row = { id: province.id, name: province.name, zip: "" };
    const before = levels.peek();
    // `startLevels` leaves the province unnamed even in an edit, so the first choice is compared
    // with the stored name. The same province again merely gains its id, and city, street, flat
    // and postcode stay; another one clears them.
    const same = row.name === (before.province.name || stored?.provinceName);
    levels.value = same ? { ...before, province: row } : picked(before, "province", row);
    form.mended("province");
    if (!same) form.fill({ flat: "", postcode: "" });
  }

  function open(level: SearchLevel): void {
    // Starting from the picked name lets `leave` tell by comparison whether the text was changed.
    typed.value = levels.peek()[level].name;
    form.searching.value = level;
    form.mended(level);
  }

  /** Without a search the list is emptied, and an answer that is still to come is dropped. */
  async function suggest(search: Search): Promise<void> {
    busy.value = search !== undefined;
    const found = await newest(findAreas(search));
    // No result means that a newer search has taken over, and `busy` is then that one's to end.
    if (!found) return;
    busy.value = false;
    if (found !== "failed") rows.value = found;
  }

  function type(level: SearchLevel, text: string): void {
    typed.value = text;
    // Two letters of a city give no search and empty the list; from the third on, up to 8 rows are
    // asked for.
    suggest(searchOf(levels.peek(), level, text, stored !== undefined));
  }

  // `searching` is cleared before the blur, so a `leave` that the blur sets off finds another
  // state and returns at once.
  function close(level: SearchLevel): void {
    suggest(undefined);
    form.searching.value = undefined;
    document.getElementById(level)?.blur();
  }

  /** What is typed below the levels belongs to the place that they named. */
  function emptyBelow(level: SearchLevel): void {
    form.fill(level === "city" ? { flat: "", postcode: "" } : { flat: "" });
  }

  function pick(level: SearchLevel, at: number): void {
    const row = rows.peek()[at];
    if (!row) return;
    // The levels must be set first, since `postcodeOf` below reads them again: a building without
    // a zip takes the street's, then the city's.
    levels.value = picked(levels.peek(), level, row);
    emptyBelow(level);
    close(level);
    if (level === "city") return;
    const postcode = postcodeOf(levels.peek());
    // One that the customer typed stays; one that came with an earlier pick goes.
    if (postcode || !form.postcodeFree.peek()) form.fill({ postcode });
    // Set only after the line above has read the old value, which tells a typed postcode from a
    // picked one.
    form.postcodeFree.value = !postcode;
    if (level === "building") goOnAt("flat");
  }

  function leave(level: SearchLevel): void {
    if (form.searching.peek() !== level) return;
    // Changed text without a pick is dropped with the names below it, but `left` keeps the ids for
    // later searches.
    if (typed.peek() !== levels.peek()[level].name) {
      levels.value = left(levels.peek(), level);
      emptyBelow(level);
    }
    close(level);
  }

  // The body is built only when no fault is found, and from the same values that were checked.
  function complete() {
    const now = [form.fields.peek(), levels.peek(), form.kind] as const;
    return manualFault(...now) ?? manualBody(...now);
  }

  return { levels, typed, rows, busy, chooseProvince, open, type, pick, leave, complete };
}

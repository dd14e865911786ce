/*
 * Asks for one day in a sheet and resolves to it as year-month-day text, or to null when cancelled
 * or left. The bounds and today are compared as plain text, which works because this form sorts
 * like the dates.
 */
import type { DateChoice } from "../../index";
import type { Dialogs } from "./dialogs";

const localDay = () => new Date().toLocaleDateString("sv"); // 2019-03-05

export function pickDate(dialogs: Dialogs, { title, ok, cancel, from, to }: DateChoice): Promise<string | null> {
  const today = localDay();
  // Today moved to the nearer bound: on 2019-03-05 a `from` of 2019-03-10 starts the field at
  // 2019-03-10.
  const first = from && today < from ? from : to && today > to ? to : today;
  return dialogs.show<string | null>("sheet", title, null, (answer) => (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        answer(String(new FormData(event.currentTarget).get("day")));
      }}
    >
      <header>
        <button type="button" onClick={() => answer(null)}>
          {cancel}
        </button>
        <h2>{title}</h2>
        <button type="submit">{ok}</button>
      </header>
      <input type="date" name="day" aria-label={title} required defaultValue={first} min={from} max={to} />
    </form>
  ));
}

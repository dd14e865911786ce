/*
 * Opens a window of the module with parameters typed into a form. The fields are written as a
 * query and read by readDoor, the same function that reads the page's own address, so both ways in
 * follow the same rules. A fault it finds appears in the form; a launch it gives goes to launch or
 * openWindow, depending on the button pressed.
 */
import { signal } from "@preact/signals";
import type { TargetedSubmitEvent } from "preact";
import { scanned } from "../answers";
import { readDoor } from "../door/door";
import { isWindow, launchKeys } from "../door/windows";
import { home, launch, launchStartPage, openWindow, pages } from "../phone/phone";
import { Section, Select } from "./Section";

const page = signal("");
const problem = signal("");

/** Opens any window of the module, with the parameters that the host may give it. */
export function ScreenSection() {
  const windows = pages.value.filter(isWindow);
  // Until a window is picked, the first in the list counts as chosen, so the form has something to
  // open once the pages are known.
  const chosen = page.value || windows[0] || "";
  // Searching the entries lets any name be asked for: a window without keys of its own simply
  // offers no fields.
  const offered: Record<string, string> = Object.entries(launchKeys).find(([name]) => name === chosen)?.[1] ?? {};

  const open = (event: TargetedSubmitEvent<HTMLFormElement>) => {
    // Otherwise the browser would send the form itself and load the page anew.
    event.preventDefault();
    const filled = new URLSearchParams({ open: chosen });
    for (const [name, value] of new FormData(event.currentTarget)) {
      // Fields left empty are skipped, so their parameter is absent rather than empty. A field
      // key1 filled with 123 adds key1=123 to the query. The select and the tick have no name and
      // so do not turn up here.
      if (typeof value === "string" && value !== "") filled.set(name, value);
    }
    const door = readDoor(filled, pages.value);
    // Written on each attempt, so a good one clears the message of the last.
    problem.value = door.fault ?? "";
    if (!door.launch) return;
    // The form data does not tell which button was pressed, so the event is asked. Only the second
    // button has this value; the Enter key counts as the first and launches.
    const over = event.submitter?.getAttribute("value") === "over";
    (over ? openWindow : launch)(door.launch.page, door.launch.params);
  };

  return (
    <Section title="Open a screen">
      <form onSubmit={open} key={chosen}>
        <Select
          label="Window"
          value={chosen}
          options={Object.fromEntries(windows.map((name) => [name, name]))}
          onChange={(name) => {
            // The form is keyed by the window, so this builds a new one with the default values of
            // the new window and drops what was typed.
            page.value = name;
            // The tick is drawn for one window only; cleared here, it cannot stay set while out of
            // sight.
            scanned.value = false;
          }}
        />
        {Object.entries(offered).map(([key, value]) => (
          <label key={key}>
            {key}
            <input name={key} defaultValue={value} autocomplete="off" />
          </label>
        ))}
        <label>
          Others, as JSON
          <input name="params" placeholder='{"name": "value"}' autocomplete="off" spellcheck={false} />
        </label>
        {chosen === "commodity_details_win" && (
          <label class="tick">
            <input
              type="checkbox"
              checked={scanned.value}
              onChange={(event) => {
                scanned.value = event.currentTarget.checked;
              }}
            />
            Scanned in a store
          </label>
        )}
        {problem.value && (
          <p class="wrong" role="alert">
            {problem.value}
          </p>
        )}
        <div class="buttons">
          <button type="submit" class="main">
            Launch
          </button>
          <button type="submit" value="over">
            Open over the current one
          </button>
        </div>
      </form>
      <div class="buttons">
        <button type="button" onClick={home}>
          The app's home
        </button>
        <button type="button" onClick={launchStartPage}>
          The module's start page
        </button>
      </div>
    </Section>
  );
}

/** The customer chooses a country and with it its dialling code, which goes to every open screen. */

import { signal } from "@preact/signals";
import { render } from "preact";
import type { DiallingCode } from "../../records/site";
import { app } from "../../script/app";
import * as api from "../../script/backend/dataFiles";
import { filled } from "../../script/backend/filled";
import { siteData } from "../../script/backend/siteData";
import { t } from "../../script/texts/ru_RU/international";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";
import { type Section, sectionsOf } from "./sections";
import "./international.css";

/**
 * Fills the gaps of each entry sent. One without a group gets "?", which is no section's group, so
 * sectionsOf leaves it out.
 */
const blank: DiallingCode = { group: "?", sort: 0, name: "", value: "" };

const sections = reading(async () => {
  const read = sectionsOf(filled([blank], await siteData.file(api.internationalAreaCode)));
  // A file without a country is a damaged one.
  return read.length > 0 ? read : undefined;
});

/** The mark under the finger, shown large. */
const touched = signal("");
/**
 * One timer for the whole bar: a new touch has to stop the fading that the last one started.
 */
let fading: ReturnType<typeof setTimeout>;

/**
 * Sends the name as key1 and the code as key2, and does so before the window closes.
 */
function choose({ name, value }: DiallingCode): void {
  app.events.send("countryInfo", { key1: name, key2: value });
  app.close();
}

/**
 * The id has a space and may end in "*", which getElementById takes literally; a CSS selector
 * would need them escaped.
 */
const show = (mark: string) => document.getElementById(`section ${mark}`)?.scrollIntoView();

/**
 * Finds the letter by the coordinates, because a finger's events keep going to the button where
 * the touch began, wherever it moves.
 */
function follow(event: PointerEvent): void {
  const mark = document.elementFromPoint(event.clientX, event.clientY)?.closest<HTMLElement>("[data-mark]");
  // Off the letters nothing changes: the last mark stays shown and the list stays where it is.
  if (!mark?.dataset.mark) return;
  clearTimeout(fading);
  touched.value = mark.dataset.mark;
  show(touched.value);
}

function letGo(): void {
  clearTimeout(fading);
  // The mark stays for half a second after the finger has left, so that a short tap can be seen
  // too.
  fading = setTimeout(() => {
    touched.value = "";
  }, 500);
}

/**
 * The buttons keep a click of their own, since a press from the keyboard sends no pointer events.
 */
function IndexBar({ sections }: { sections: Section[] }) {
  return (
    <nav aria-label="A–Z" onPointerDown={follow} onPointerMove={follow} onPointerUp={letGo} onPointerCancel={letGo}>
      {sections.map(({ mark }) => (
        <button key={mark} type="button" data-mark={mark} onClick={() => show(mark)}>
          {mark}
        </button>
      ))}
    </nav>
  );
}

function Countries({ sections }: { sections: Section[] }) {
  return (
    <main class="countries">
      {sections.map(({ mark, entries }) => (
        <section key={mark} id={`section ${mark}`}>
          <h2>{mark === "*" ? t.Common_countries : mark}</h2>
          {entries.map((entry) => (
            <button key={entry.name} type="button" onClick={() => choose(entry)}>
              <span>{entry.name}</span>
              <span class="quiet">{entry.value}</span>
            </button>
          ))}
        </section>
      ))}
      <IndexBar sections={sections} />
      {touched.value && <output>{touched}</output>}
    </main>
  );
}

// The countries are drawn only from sections that have been read, so there is at least one of
// them.
render(<Loaded from={sections}>{(read) => <Countries sections={read} />}</Loaded>, document.body);

/** A choice from one to three columns, each following the one before it. */
import { useId, useLayoutEffect, useRef, useState } from "preact/hooks";
import type { ListChoice, ListEntry } from "../../index";
import type { Dialogs } from "./dialogs";

/** The chosen entry of each column: the wanted one where it is there, else the first. */
function choiceIn(tree: ListEntry[], columns: number, wanted: string[] = []): ListEntry[] {
  const chosen: ListEntry[] = [];
  let entries: ListEntry[] | undefined = tree;
  // Ends early where an entry has no `sub` or an empty one, so the result may be shorter than
  // `columns`.
  while (entries && chosen.length < columns) {
    // An unknown or missing id falls back to the first entry, and the next column then follows
    // that entry. The entries returned are the tree's own objects, which lets `Column` find them
    // by identity.
    const entry: ListEntry | undefined = entries.find(({ id }) => id === wanted[chosen.length]) ?? entries[0];
    if (!entry) break;
    chosen.push(entry);
    entries = entry.sub;
  }
  return chosen;
}

interface ColumnProps {
  name: string;
  entries: ListEntry[];
  chosen?: ListEntry;
  onChoose: (entry: ListEntry) => void;
}

function Column({ name, entries, chosen, onChoose }: ColumnProps) {
  const list = useRef<HTMLDivElement>(null);
  const id = useId();
  // Without a list of dependencies this runs after every render, so the chosen entry returns to
  // the middle after a key, a tap or a change in an earlier column.
  useLayoutEffect(() => {
    list.current?.querySelector("[aria-selected=true]")?.scrollIntoView({ block: "center" });
  });
  // With nothing chosen this is -1: the down arrow then leads to entry 0, the up arrow to -2,
  // which is no entry.
  const at = chosen ? entries.indexOf(chosen) : -1;
  const steps: Record<string, number> = { ArrowUp: at - 1, ArrowDown: at + 1, Home: 0, End: entries.length - 1 };
  const step = (event: KeyboardEvent) => {
    const entry = entries[steps[event.key] ?? -1];
    // Other keys pass on untouched, so Tab still moves the focus and Escape still reaches the
    // dialogs' listener.
    if (!(event.key in steps)) return;
    event.preventDefault();
    // At either end an arrow finds no entry: the key is still used up, so the list doesn't scroll,
    // but the choice stays.
    if (entry) onChoose(entry);
  };
  return (
    <div
      role="listbox"
      tabIndex={0}
      aria-label={name}
      aria-activedescendant={chosen && `${id}-${chosen.id}`}
      ref={list}
      onKeyDown={step}
    >
      {entries.map((entry) => (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the list takes the keys
        <div
          role="option"
          tabIndex={-1}
          key={entry.id}
          id={`${id}-${entry.id}`}
          aria-selected={entry === chosen}
          onClick={() => onChoose(entry)}
        >
          {entry.name}
        </div>
      ))}
    </div>
  );
}

/**
 * State holds just the path of chosen entries; the columns are worked out from it at each render,
 * so the two can't disagree.
 */
function ListSheet({ list, answer }: { list: ListChoice; answer: (chosen: ListEntry[] | null) => void }) {
  const [chosen, setChosen] = useState(() => choiceIn(list.tree, list.columns, list.selected));
  // The first column shows the tree's top, each later one the `sub` of the entry chosen before it,
  // or nothing when there is none.
  const columns = Array.from({ length: list.columns }, (_, at) => (at ? (chosen[at - 1]?.sub ?? []) : list.tree));
  const choose = (at: number, entry: ListEntry) =>
    setChosen(choiceIn(list.tree, list.columns, [...chosen.slice(0, at).map(({ id }) => id), entry.id]));
  return (
    <>
      <header>
        <button type="button" onClick={() => answer(null)}>
          {list.cancel}
        </button>
        <h2>{list.title}</h2>
        <button type="button" onClick={() => answer(chosen)}>
          {list.ok}
        </button>
      </header>
      <div class="columns">
        {columns.map((entries, at) => (
          <Column
            key={at}
            name={`${list.title ?? ""} ${at + 1}`.trim()}
            entries={entries}
            chosen={chosen[at]}
            onChoose={(entry) => choose(at, entry)}
          />
        ))}
      </div>
    </>
  );
}

export async function pickList(dialogs: Dialogs, list: ListChoice): Promise<ListEntry[] | null> {
  // Checked before the dialog is asked for, so none opens; as the function is async, the caller
  // gets a rejected promise.
  if (!list.tree.length) throw new Error("The list has no entries to choose from");
  return dialogs.show<ListEntry[] | null>("sheet", list.title ?? list.ok, null, (answer) => (
    <ListSheet list={list} answer={answer} />
  ));
}

import type { ComponentChildren } from "preact";
import { useRef, useState } from "preact/hooks";
import "../script/page/keyboard";
import type { PagedList } from "./loading/pagedList";
import { didNotCome } from "./loading/reading";
import "./CountPanel.css";

interface CountPanelProps {
  /** Stands right before the count. */
  label: string;
  /** Absent where nothing is counted. */
  list?: Pick<PagedList<unknown>, "total" | "progress">;
  /** What the button says. */
  search: string;
  onSearch: () => void;
  /** A search doesn't fold it. */
  staysOpen?: true;
  /** The fields of the search. */
  children: ComponentChildren;
}

/** How many records a list has; a tap unfolds the search in it. */
export function CountPanel({ label, list, search, onSearch, staysOpen, children }: CountPanelProps) {
  const [open, setOpen] = useState(false);
  const told = useRef<number | "">(0);
  // The last count stands while the list is read again, but not when that has failed.
  told.current = list?.total.value ?? (list && !didNotCome(list.progress.value) ? told.current : "");
  const submit = (event: Event) => {
    event.preventDefault();
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    onSearch();
    if (!staysOpen) setOpen(false);
  };
  return (
    <div class="count-panel">
      <button type="button" class="row" aria-expanded={open} onClick={() => setOpen(!open)}>
        <span>
          {label}
          <b>{told.current}</b>
        </span>
      </button>
      <form hidden={!open} onSubmit={submit}>
        {children}
        <button type="submit" class="button">
          {search}
        </button>
      </form>
    </div>
  );
}

interface SearchFieldProps {
  /** Stands in the empty field. */
  label: string;
  value: string;
  onInput: (value: string) => void;
}

export const SearchField = ({ label, value, onInput }: SearchFieldProps) => (
  <input
    class="input"
    type="search"
    enterKeyHint="search"
    autocomplete="off"
    aria-label={label}
    placeholder={label}
    value={value}
    onInput={({ currentTarget }) => onInput(currentTarget.value)}
  />
);

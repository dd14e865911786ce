import { type Signal, signal } from "@preact/signals";
import type { Ref } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/stores";
import { leaveField } from "../../ui/fields/leaveField";
import { Sign } from "../../ui/Sign";
import "./SearchBar.css";

interface SearchBarProps {
  /** Names the field, and stands in it while it is empty. */
  label: string;
  text: Signal<string>;
  /** The magnifier or the keyboard's key; the text comes as typed, also when there is none. */
  onSearch: (text: string) => void;
  /** The last character was deleted. */
  onEmptied?: () => void;
  /** With it, a cross empties the field. */
  onClear?: () => void;
  input?: Ref<HTMLInputElement>;
}

/** The page beneath a bar with a frame of its own is busy: no second search meanwhile. */
const shaded = signal(false);
app.messages.on("showSearchShade", () => {
  shaded.value = true;
});
app.messages.on("hideSearchShade", () => {
  shaded.value = false;
});

/** A field with a magnifier. Drawn straight into the body, it fills its frame. */
export function SearchBar({ label, text, onSearch, onEmptied, onClear, input }: SearchBarProps) {
  function search(event: SubmitEvent): void {
    event.preventDefault();
    leaveField();
    onSearch(text.value);
  }
  function type(typed: string): void {
    text.value = typed;
    if (!typed) onEmptied?.();
  }
  function clear(): void {
    text.value = "";
    onClear?.();
  }
  return (
    <search class="search-bar" inert={shaded.value}>
      <form onSubmit={search}>
        <input
          ref={input}
          aria-label={label}
          placeholder={label}
          enterKeyHint="search"
          autocomplete="off"
          value={text.value}
          onInput={({ currentTarget }) => type(currentTarget.value)}
        />
        {onClear && text.value && (
          <button type="button" aria-label={t.clear} onClick={clear}>
            <Sign of="cross" />
          </button>
        )}
        <button type="submit" aria-label={t.find}>
          <Sign of="search" />
        </button>
      </form>
    </search>
  );
}

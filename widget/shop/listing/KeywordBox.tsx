/*
 * Draws a search form whose field writes each input into the `keyword` signal it was given,
 * without starting a search. Submitting, by the keyboard's key or the button, ends the typing and
 * then calls `onSearch`; that call carries no text, so the caller has to read the signal.
 */
import type { Signal } from "@preact/signals";
import { useEffect, useRef } from "preact/hooks";
import "../../script/page/keyboard";
import { t as own } from "../../script/texts/fixed/listing";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { leaveWithKeyboard } from "../../ui/fields/leaveField";
import { Sign } from "../../ui/Sign";

/** Searches within what is listed. While it has the focus the list is dimmed, and a tap there only ends the typing. */
export function KeywordBox({ keyword, onSearch }: { keyword: Signal<string>; onSearch: () => void }) {
  const field = useRef<HTMLInputElement>(null);
  // The ref is null while the field is not mounted, hence the `?.`. Submitting and a tap on the
  // shade both end here.
  const leave = () => field.current?.blur();
  useEffect(leaveWithKeyboard, []);
  return (
    <form
      class="keyword-box"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load a page.
        event.preventDefault();
        leave();
        onSearch();
      }}
    >
      <input
        class="input"
        ref={field}
        type="search"
        enterKeyHint="search"
        autocomplete="off"
        aria-label={t.Search_in_current}
        placeholder={t.Search_in_current}
        value={keyword}
        onInput={({ currentTarget }) => {
          keyword.value = currentTarget.value;
        }}
      />
      <button type="submit" aria-label={own.search}>
        <Sign of="search" />
      </button>
      <button
        type="button"
        class="keyword-shade"
        aria-hidden="true"
        tabIndex={-1}
        onMouseDown={(event) => event.preventDefault()}
        onClick={leave}
      />
    </form>
  );
}

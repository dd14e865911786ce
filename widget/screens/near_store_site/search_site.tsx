/** The search for a place by its name, a small frame over the map of pick-up points. */
import { signal } from "@preact/signals";
import { createRef, render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/searchSitePage";
import { SearchBar } from "../../shop/map/SearchBar";

const text = signal("");
const input = createRef<HTMLInputElement>();
const search = (storeName: string) => app.messages.send("searchStoreSite", { storeName });

app.messages.on("searchStoreName", ({ storeName }) => {
  text.value = storeName;
});
// The frame of the suggestions has taken the keyboard away, and the customer may want to type on.
app.messages.on("seach_site_focus", () => input.current?.focus());

render(
  <SearchBar label={t.title} text={text} input={input} onSearch={search} onEmptied={() => search("")} />,
  document.body,
);

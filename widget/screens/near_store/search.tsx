/** The search by name, a small frame over the store chooser's map. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/searchPage";
import { SearchBar } from "../../shop/map/SearchBar";

const search = (storeName: string) => app.messages.send("searchStore", { storeName });

render(<SearchBar label={t.title} text={signal("")} onSearch={search} />, document.body);

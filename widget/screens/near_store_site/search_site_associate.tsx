/** The places that were found by name, a small frame below the search bar. */
import { render } from "preact";
import { app } from "../../script/app";
import "./overMap.css";

const { storeNameList } = app.params("search_site_associate");

render(
  <ul class="found-places">
    {storeNameList?.map((place, at) => (
      <li key={at}>
        <button type="button" onClick={() => app.messages.send("searchStoreSiteKey", place)}>
          {place.storeName}
        </button>
      </li>
    ))}
  </ul>,
  document.body,
);

if (storeNameList) app.messages.send("seach_site_focus");

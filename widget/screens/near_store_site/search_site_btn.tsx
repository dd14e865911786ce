/** Searches round the middle of the map, wherever the customer has dragged it. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/stores";
import "./overMap.css";

render(
  <button type="button" class="button second in-radius" onClick={() => app.messages.send("StoreSiteBtn")}>
    {t.search_in_radius}
  </button>,
  document.body,
);

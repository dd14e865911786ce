import { t } from "../../script/texts/ru_RU/list_of_goods";
import { didNotCome } from "../../ui/loading/reading";
import { Sign } from "../../ui/Sign";
import type { Browsing } from "./browsing";
import { isFiltered } from "./filters";

interface CountBarProps {
  state: Browsing;
  /** The customer has opened the filter layer, or switched the view. */
  onUse?: (control: "filter" | "view") => void;
}

/** Changes the page, and keeps the first tile in view where it stands. */
function keepingPlace(change: () => void): void {
  const tile = [...document.querySelectorAll(".tile")].find((each) => each.getBoundingClientRect().top >= 0);
  const top = tile?.getBoundingClientRect().top;
  change();
  if (tile && top !== undefined) requestAnimationFrame(() => scrollBy(0, tile.getBoundingClientRect().top - top));
}

/** Stays in reach while the list scrolls: how many products there are, the filter, and the view. */
export function CountBar({ state: { list, filters, layerOpen, view }, onUse }: CountBarProps) {
  const firstPageFailed = list.total.value === undefined && didNotCome(list.progress.value);
  function openLayer() {
    layerOpen.value = true;
    onUse?.("filter");
  }
  function switchView() {
    keepingPlace(() => {
      view.value = view.value === "grid" ? "rows" : "grid";
    });
    onUse?.("view");
  }
  return (
    <div class="count-bar">
      <p aria-live="polite">{!firstPageFailed && `${t.piece} ${list.total.value ?? ""}`}</p>
      <button type="button" class={isFiltered(filters.value) ? "in-use" : ""} onClick={openLayer}>
        <Sign of="filter" />
        {t.shaixuan}
      </button>
      <button type="button" onClick={switchView}>
        <Sign of={view.value} />
        {t.shitu}
      </button>
    </div>
  );
}

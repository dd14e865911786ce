/*
 * Shows the filters in a sheet with one tab for each group that the caller asks for. The filters
 * live in the shared Browsing state: a panel hands up a whole new Filters object, change stores it
 * at once, and the badges and the open panel draw from it again. Closing the sheet therefore takes
 * nothing back. Only the tab on show is kept here.
 */
import { useState } from "preact/hooks";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { Retry } from "../../ui/loading/Retry";
import { Sheet } from "../../ui/overlays/Sheet";
import type { Browsing } from "./browsing";
import { ColourPanel, PricePanel, SizePanel, StylePanel } from "./FilterPanels";
import { counts, type Filters, noFilters } from "./filters";
import "./filterLayer.css";

/**
 * The keys double as tab names and as keys into the result of counts, so a new tab needs an entry
 * there too.
 */
const panels = {
  style: { text: t.fengge, Panel: StylePanel },
  size: { text: t.chima, Panel: SizePanel },
  colour: { text: t.yanse, Panel: ColourPanel },
  price: { text: t.jiage, Panel: PricePanel },
};

type Tab = keyof typeof panels;

interface FilterLayerProps {
  state: Browsing;
  /**
   * The tuple type demands at least one tab, so that tabs[0] below is sure to exist.
   */
  tabs: [Tab, ...Tab[]];
  /** Follows every choice; follows the main button, which closes the layer. */
  onChoice?: () => void;
  onDone?: () => void;
}

export function FilterLayer({ state, tabs, onChoice, onDone }: FilterLayerProps) {
  const { filters, found, layerOpen, list } = state;
  // Only the first render reads tabs[0]. The tab on show outlasts closing and reopening while this
  // component stays mounted.
  const [tab, showTab] = useState(tabs[0]);
  const chosen = counts(filters.value);
  const { Panel, text } = panels[tab];

  function change(next: Filters) {
    filters.value = next;
    onChoice?.();
  }
  // Leaving the sheet this way doesn't call onDone; only the main button does.
  function close() {
    layerOpen.value = false;
  }
  function done() {
    close();
    onDone?.();
  }

  // Reset goes through change like any other choice, so onChoice hears of it and the layer stays
  // open. The count is empty while the total is unknown.
  const foot = (
    <>
      {list.progress.value === "failed" ? (
        <Retry onAgain={list.more}>{controls.not_loaded}</Retry>
      ) : (
        <p class="quiet filter-count" aria-live="polite">{`${t.piece} ${list.total.value ?? ""}`}</p>
      )}
      <button type="button" class="button second" onClick={() => change(noFilters)}>
        {t.Reset}
      </button>
      <button type="button" class="button" onClick={done}>
        {t.done}
      </button>
    </>
  );
  return (
    <div class="filter-layer">
      <Sheet open={layerOpen.value} onClose={close} title={t.query_criteria} height="100%" foot={foot}>
        <div class="tabs" role="tablist">
          {tabs.map((name) => (
            <button key={name} type="button" role="tab" aria-selected={name === tab} onClick={() => showTab(name)}>
              {panels[name].text}
              {chosen[name] > 0 && <span class="badge">{name === "price" ? "√" : chosen[name]}</span>}
            </button>
          ))}
        </div>
        <div class="filter-panel" role="tabpanel" aria-label={text}>
          <Panel options={found.value.options} filters={filters.value} onChange={change} />
        </div>
      </Sheet>
    </div>
  );
}

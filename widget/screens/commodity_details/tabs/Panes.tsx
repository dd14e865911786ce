/*
 * Draws the product's three panes under a tab bar and puts off their work until the customer gets
 * there. The shared signal visited lists the opened tabs, so its last entry is the pane in view
 * and an empty list means none is drawn yet. Both an approach by scrolling and a tap on the bar go
 * through openTab, which moves the tab to the end and so redraws the panes.
 */
import { useEffect, useRef } from "preact/hooks";
import type { ProductDetail } from "../../../records/goods";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Details } from "../details/Details";
import { QuestionsPane } from "../questions/QuestionsPane";
import { ReviewsPane } from "../reviews/ReviewsPane";
import { countReviews, reviewCount } from "../reviews/reviews";
import { followDepth } from "../scrolling/followDepth";
import { openTab, type Tab, tabs, visited } from "./tabs";
import "./tabs.css";

function Pane({ tab, detail }: { tab: Tab; detail: ProductDetail }) {
  if (tab === "details") return <Details detail={detail} />;
  return tab === "reviews" ? <ReviewsPane detail={detail} /> : <QuestionsPane />;
}

/** The first pane comes as soon as the customer sets out for it, or sees its place on a tall screen. */
function whenApproached(place: HTMLElement, then: () => void): void {
  // The observer also reports right after observe, in view or not, so the flag has to be checked.
  // Whichever event comes first takes down both listeners.
  const near = new IntersectionObserver(([entry]) => entry?.isIntersecting && arrive());
  function arrive(): void {
    near.disconnect();
    removeEventListener("scroll", arrive);
    then();
  }
  near.observe(place);
  addEventListener("scroll", arrive);
}

/** Details, reviews and questions under a bar that stays in view. */
export function Panes({ detail }: { detail: ProductDetail }) {
  const place = useRef<HTMLDivElement>(null);
  const current = visited.value.at(-1) ?? "details";
  const reached = visited.value.length > 0;
  useEffect(() => {
    // A tap or goToComment may have opened another pane by now; opening details then would push it
    // out of view.
    if (place.current) whenApproached(place.current, () => visited.value.length === 0 && openTab("details"));
  }, []);
  useEffect(() => {
    // openTab never shortens the list, so this turns true once, and switching panes does not run
    // the effect again.
    if (!reached) return;
    countReviews();
    return followDepth();
  }, [reached]);

  const titles = { details: t.detail, reviews: `${t.evaluate} (${reviewCount})`, questions: t.Consultation };
  const choose = (tab: Tab) => {
    openTab(tab);
    // From deep in one pane, the next is read from its beginning.
    if (place.current && place.current.getBoundingClientRect().top < 0) place.current.scrollIntoView();
  };
  // An opened pane stays in the tree and is merely hidden, so it keeps its state while another is
  // in view.
  return (
    <div ref={place} id="tabs">
      <div class="tabs pane-tabs" role="tablist">
        {tabs.map((tab) => (
          <button
            key={tab}
            id={`${tab}-tab`}
            type="button"
            role="tab"
            aria-selected={tab === current}
            onClick={() => choose(tab)}
          >
            {titles[tab]}
          </button>
        ))}
      </div>
      {tabs.map((tab) => (
        <div key={tab} class="pane" role="tabpanel" aria-labelledby={`${tab}-tab`} hidden={tab !== current}>
          {visited.value.includes(tab) && <Pane tab={tab} detail={detail} />}
        </div>
      ))}
    </div>
  );
}

/*
 * Draws the product page from `opening`. While that is empty, grey lines hold the place of the
 * heading; once a product is shown, its detail feeds the heading, the sharing row and the panes,
 * and the choices follow as soon as there is a `selection`. Any other state replaces the whole
 * page with a message and one button. Both retry buttons call `loadProduct`.
 */
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/fixed/product";
import { goShopMall } from "../../shop/payment/openOrders";
import { Empty } from "../../ui/loading/Empty";
import { GreyLines } from "../../ui/loading/GreyLines";
import { Options } from "./choice/Options";
import { FavouritePop } from "./favourite/FavouritePop";
import { Heading } from "./heading/Heading";
import type { Opening, Sale } from "./opening";
import { EntranceBanner } from "./pickup/Pickup";
import { Gallery } from "./pictures/Gallery";
import { loadProduct, opening, selection, stockMissing } from "./product";
import { Footer } from "./purchase/Footer";
import { ShoeNotice } from "./purchase/ShoeNotice";
import { BackTop } from "./scrolling/BackTop";
import { ShareRow } from "./sharing/ShareRow";
import { Panes } from "./tabs/Panes";
import "./commodity_details.css";

type Shown = Extract<Opening, { state: "shown" }>;

/** Same heights as what follows, so that nothing jumps. */
const HeadingShape = () => (
  <div class="heading-block" aria-hidden="true">
    <GreyLines widths={[20, 75, 40, 90, 60]} />
  </div>
);

/**
 * The number of chips is the key of its group too, so the two numbers have to differ.
 */
const OptionsShape = () => (
  <div class="options" aria-hidden="true">
    {[3, 4].map((chips) => (
      <div key={chips}>
        <p class="skeleton line" style={{ width: "15%" }} />
        <div class="chips">
          {Array.from({ length: chips }, (_, at) => (
            <span key={at} class="skeleton chip-shape" />
          ))}
        </div>
      </div>
    ))}
  </div>
);

function Choices() {
  if (selection.value) return <Options selection={selection.value} />;
  // No selection yet means that the stock is still on its way; only `stockMissing` turns the wait
  // into a message with another try.
  if (!stockMissing.value) return <OptionsShape />;
  return (
    <div class="options">
      <p>{t.stock_not_loaded}</p>
      <button type="button" class="button second" onClick={loadProduct}>
        {controls.again}
      </button>
    </div>
  );
}

/**
 * An announced sale counts as well, so that its heading is not marked as ended.
 */
const isOnSale = (sale: Sale) => sale === "open" || sale === "announced";

/** There is no product to show, and here is what to do now. */
function Instead({ of: opening }: { of: Exclude<Opening, Shown> }) {
  switch (opening.state) {
    case "unreachable":
      return (
        <Empty sign="warning" action={controls.again} onAct={loadProduct}>
          {controls.not_loaded}
        </Empty>
      );
    // `||` lets an empty message give way to the standard text too.
    case "unknown":
      return (
        <Empty action={t.go_home} onAct={goShopMall}>
          {opening.message || t.page_unavailable}
        </Empty>
      );
    case "inactive":
      return (
        <Empty sign="warning" title={t.page_error} action={t.go_home} onAct={goShopMall}>
          {t.page_unavailable}
          <br />
          {t.page_unavailable_advice}
        </Empty>
      );
  }
}

export function ProductPage() {
  const now = opening.value;
  // An empty `opening` is no failure: it passes on to the page below with its placeholders.
  if (now && now.state !== "shown") {
    return (
      <main>
        <Instead of={now} />
      </main>
    );
  }
  // From here `now` is either empty or a shown product. The parts without a condition stand in
  // both cases, so they keep their place and state when the product arrives.
  return (
    <>
      <main>
        <EntranceBanner />
        <Gallery />
        {now ? <Heading product={now.detail.summary} ended={!isOnSale(now.sale)} /> : <HeadingShape />}
        {now && <Choices />}
        {now && <ShareRow product={now.detail.summary} />}
        {now && <Panes detail={now.detail} />}
      </main>
      <BackTop />
      <Footer />
      <ShoeNotice />
      {now && <FavouritePop detail={now.detail} />}
    </>
  );
}

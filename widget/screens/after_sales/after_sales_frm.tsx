/** The application for a shipped line: goods and money back, or the money alone. */

import { render } from "preact";
import type { RefundInfo } from "../../records/aftersales";
import { t } from "../../script/texts/ru_RU/after_sales";
import { ClaimedLine } from "../../shop/aftersales/ClaimedLine";
import { Choice } from "../../ui/fields/Choice";
import { Empty } from "../../ui/loading/Empty";
import { Loaded } from "../../ui/loading/Loaded";
import { offeredKinds } from "./claim";
import { chooseTab, line, tab } from "./line";
import { loadBook } from "./payee/residence";
import { TabForm } from "./TabForm";
import "./after_sales.css";

const kindNames = { return: t.salse_return_new, refund: t.refund_new };

/**
 * Used as a component with the loaded record spread into its props, so the props object itself is
 * the record.
 */
function Application(info: RefundInfo) {
  const { orderInfo, paytime } = info;
  const kinds = offeredKinds(info);
  const open = tab.value;
  // No tab may be open even where kinds are offered; the check also lets the code below use the
  // tab without testing it again.
  if (kinds.length === 0 || !open) return <Empty>{t.exist_appling}</Empty>;
  // Two loads are nested: the line gives the kinds to choose from, then the open tab's own limits
  // feed its form. The tab is the key, so switching tabs mounts a new loader instead of reusing
  // the other tab's.
  return (
    <>
      <ClaimedLine
        line={orderInfo}
        price={`${orderInfo.unitPrice}\u00a0${t.money}`}
        paidAt={paytime.paymentTime}
        t={t}
      />
      <section class="card">
        <h2 class="heading">{t.sales_type}</h2>
        <div role="radiogroup" aria-label={t.sales_type}>
          {kinds.map((kind) => (
            <Choice key={kind} state={kind === open.kind ? "chosen" : "free"} onChoose={() => chooseTab(kind)}>
              {kindNames[kind]}
            </Choice>
          ))}
        </div>
      </section>
      <div class="claim-tab">
        <Loaded key={open} from={open.limits}>
          {(limits) => <TabForm tab={open} line={limits} />}
        </Loaded>
      </div>
    </>
  );
}

const AfterSales = () => (
  <main>
    <Loaded from={line.value}>{(info) => <Application {...info} />}</Loaded>
  </main>
);

// Started before the first render and not awaited, so drawing the page does not depend on its
// result.
loadBook();
render(<AfterSales />, document.body);

/** The head of a list of exchanges. None can be applied for in this edition, and the page lists none. */
import { render } from "preact";
import { t } from "../../script/texts/ru_RU/swap_order_list";
import { TabBar } from "../../shop/menu/TabBar";
import { CountPanel } from "../../ui/CountPanel";
import { Select } from "../../ui/fields/Select";

render(
  <>
    <main>
      <CountPanel label={t.in_all + t.swap_order} search={t.query} onSearch={() => {}} staysOpen>
        <Select label={t.application_status} value="" options={[]} onChange={() => {}} />
      </CountPanel>
    </main>
    <TabBar page="swap_order_list" badges={false} />
  </>,
  document.body,
);

/** The record of a refund before shipment, or of a deposit: nothing can be done about it but wait. */
import { render } from "preact";
import { app } from "../../script/app";
import { t as refunds } from "../../script/texts/ru_RU/see_after_sales_only_refund";
import { t } from "../../script/texts/ru_RU/see_refund";
import { Amount } from "../../shop/aftersales/Amount";
import { AfterSalesRecord } from "../../shop/aftersales/record/AfterSalesRecord";
import { dateAndTime, Filing } from "../../shop/aftersales/record/ClaimFacts";
import type { Claim } from "../../shop/aftersales/record/claim";
import { leaveRecord } from "../../shop/aftersales/record/leaveRecord";
import { claimOfLine, loadClaim } from "../../shop/aftersales/record/loadClaim";
import { RecordButtons } from "../../shop/aftersales/record/RecordButtons";
import { Fact, Facts } from "../../ui/Facts";
import { reading } from "../../ui/loading/reading";

/**
 * The window can be opened with a claim's id or with an order line. The empty default gives
 * claimOfLine a string even if neither was passed.
 */
const { id, detailId = "", refundStatusInfo } = app.params("see_refund_win");

/**
 * A known id saves the lookup by order line.
 */
const record = reading(async () => {
  // `||` and not `??`, so that an empty id falls back to the line as a missing one does.
  const claim = id || (await claimOfLine(detailId));
  // If no claim was found the reading yields undefined, and loadClaim isn't called without an id.
  return claim ? loadClaim(claim) : undefined;
});

/** The group has no name for what the shop says to an application. */
const texts = { refused_reason: refunds.refused_reason, negotiate_reason: refunds.negotiate_reason, ...t };

/**
 * Filing gets `texts`, in which this page's own texts are spread last and so win over the two
 * borrowed ones should they share a name. The row for compensation needs a sum above 0, so a zero
 * leaves no empty row.
 */
const Refund = ({ claim }: { claim: Claim }) => (
  <>
    <section class="card">
      <Facts>
        <Filing claim={claim} t={texts} pattern={dateAndTime} />
        <Fact label={t.refund_reason}>{claim.reason}</Fact>
        <Amount label={t.refund_money} of={claim.refundAmount} />
        {claim.compensation > 0 && <Amount label={t.compensation_amount} of={claim.compensation} />}
        <Fact label={t.refund_instruct}>{claim.refundDesc}</Fact>
      </Facts>
    </section>
    <RecordButtons of={[{ text: t.back, act: () => leaveRecord("apply_for_refund_win") }]} />
  </>
);

if (refundStatusInfo) app.toast(refundStatusInfo);
// One view serves each status here, and no deadline is passed, since the page offers nothing but
// the way back.
render(
  <AfterSalesRecord record={record} t={t}>
    {(claim) => <Refund claim={claim} />}
  </AfterSalesRecord>,
  document.body,
);

/** The customer's coupons by what has become of them, below the field that brings a new one. */
import { signal } from "@preact/signals";
import { render } from "preact";
import type { Coupon, CouponStatus } from "../../records/customer";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/coupon";
import { CouponList } from "../../shop/coupons/CouponList";
import { changeCouponModel } from "../../shop/coupons/couponModel";
import { TabBar } from "../../shop/menu/TabBar";
import { leaveField } from "../../ui/fields/leaveField";
import { Loaded } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { didNotCome, reading } from "../../ui/loading/reading";
import { Redemption } from "./Redemption";
import "./coupon.css";

const tabs: { status: CouponStatus; text: string }[] = [
  { status: "STATUS_01", text: t.avilable },
  { status: "STATUS_02", text: t.used },
  { status: "STATUS_03", text: t.disavilable },
];
/**
 * This drives both the highlighted tab and the status that the next reading asks for.
 */
const tab = signal<CouponStatus>("STATUS_01");

/**
 * NaN stands for a date that is not there; 0 would be a real day in 1970.
 */
const blank: Coupon = { benefit: "", description: "", startDate: Number.NaN, endDate: Number.NaN };

/**
 * Gives the models of the chosen tab, or undefined when the request was refused or brought no
 * reply.
 */
const coupons = reading(async () => {
  // Taken before the request, so that the coupons get the status they were asked for even if the
  // customer changes tabs meanwhile.
  const status = tab.value;
  // One page of a hundred is all that is asked for; no later page follows.
  const body = { page: 1, pageSize: 100, status };
  const reply = await newDataRequest(api.listOfCoupons, { body, overlay: "none", refused: "return" });
  // Only an explicit refusal has a message to show. A missing reply passes this line and ends in
  // the next one.
  if (reply?.success === false) app.toast(reply.msgCode, { ms: 1000 });
  if (!reply?.success) return undefined;
  // The tab knows better than the coupon what has become of it.
  return filled([blank], reply.resp).map((coupon) => changeCouponModel({ ...coupon, status }));
});

/**
 * One function serves both kinds of change, as either can make the list out of date.
 */
const markForReload = reloadMark(coupons.read);
onOthersChange("coupons", markForReload);
// An order may have spent one.
onOthersChange("orders", markForReload);

/**
 * The tab must be set before the reading starts, because the reader takes its status from there.
 */
function choose(status: CouponStatus): void {
  leaveField();
  tab.value = status;
  coupons.read();
}

const Tabs = () => (
  <div class="tabs" role="tablist" aria-label={t.title}>
    {tabs.map(({ status, text }) => (
      <button key={status} type="button" role="tab" aria-selected={status === tab.value} onClick={() => choose(status)}>
        {text}
      </button>
    ))}
  </div>
);

const Shapes = () => [1, 2, 3].map((place) => <div key={place} class="coupon skeleton" />);

/**
 * Models from an earlier reading may still be on show while a new one runs or after it failed.
 * They are then marked as outdated, and a failed reading also puts the offer to try again above
 * them.
 */
function Coupons() {
  const progress = coupons.progress.value;
  return (
    <div role="tabpanel" aria-busy={progress === "loading"}>
      <Loaded from={coupons} shape={<Shapes />}>
        {(models) => (
          <>
            {didNotCome(progress) && <Retry onAgain={coupons.read}>{controls.not_loaded}</Retry>}
            <div class={progress === "ready" ? undefined : "outdated"}>
              <CouponList models={models} empty={t.no_info} pageTitle={t.title} />
            </div>
          </>
        )}
      </Loaded>
    </div>
  );
}

// When a promo code gets no answer, its outcome is unknown, so the list is read again to show
// whether a coupon was added.
render(
  <>
    <main>
      <h1 class="sr-only">{t.title}</h1>
      <Redemption onUnanswered={coupons.read} />
      <Tabs />
      <Coupons />
    </main>
    <TabBar page="coupon" badges={false} />
  </>,
  document.body,
);

import { t as own } from "../../script/texts/ru_RU/coupon_detail";
import { Empty } from "../../ui/loading/Empty";
import { Sign } from "../../ui/Sign";
import type { CouponModel } from "./couponModel";
import { goCouponDetail } from "./goCouponDetail";
import "./coupons.css";

interface CouponListProps {
  models: CouponModel[];
  /** The text shown when there is no coupon. */
  empty: string;
  /** Title of the membership page that shows a store coupon. */
  pageTitle: string;
}

function Benefit({ benefit, webType }: CouponModel) {
  if (benefit === own.Free_shipping) return <Sign of="van" />;
  return benefit === "0" && webType === "store" ? <Sign of="gift" /> : <b>{benefit}</b>;
}

export const CouponFace = ({ model }: { model: CouponModel }) => (
  <div class="coupon-face" style={{ backgroundColor: model.couponsColor }}>
    <Benefit {...model} />
    <span>{model.couponTypeName}</span>
    {model.status === "STATUS_02" && <em>{own.useMaskView}</em>}
  </div>
);

function CouponCard({ model, pageTitle }: { model: CouponModel; pageTitle: string }) {
  return (
    <li class={`coupon ${model.status === "STATUS_03" ? "expired" : ""}`}>
      <CouponFace model={model} />
      <div class="coupon-terms">
        <h3>{model.couponTitle}</h3>
        <p class="note">
          {own.period} <span class="period">{`${model.startDate}-${model.endDate}`}</span>
        </p>
        <button type="button" class="link" onClick={() => goCouponDetail(model, pageTitle)}>
          {own.Details}
        </button>
      </div>
    </li>
  );
}

/** A list of coupons, each with its value, its dates and a link to its details. */
export function CouponList({ models, empty, pageTitle }: CouponListProps) {
  if (models.length === 0) return <Empty sign="gift">{empty}</Empty>;
  return (
    <ul class="coupon-list">
      {models.map((model, place) => (
        // Two copies of one coupon have the same id.
        <CouponCard key={place} model={model} pageTitle={pageTitle} />
      ))}
    </ul>
  );
}

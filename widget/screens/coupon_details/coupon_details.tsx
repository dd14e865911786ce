/** The details' layout with a fixed sample; no screen leads here. */
import { render } from "preact";
import { t } from "../../script/texts/fixed/coupons";
import { changeCouponModel } from "../../shop/coupons/couponModel";
import { CouponDetails } from "./CouponDetails";

const sample = changeCouponModel({
  name: t.sample_name,
  description: t.sample_terms,
  benefit: "300",
  startDate: new Date(2020, 0, 1).getTime(),
  endDate: new Date(2020, 11, 31, 23, 59, 59).getTime(),
});

render(<CouponDetails model={sample} />, document.body);

/*
 * Draws the coupon that the window was opened with, its fields laid over a blank model.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { filled } from "../../script/backend/filled";
import { changeCouponModel } from "../../shop/coupons/couponModel";
import { CouponDetails } from "./CouponDetails";

render(<CouponDetails model={filled(changeCouponModel({}), app.params("coupon_details_win"))} />, document.body);

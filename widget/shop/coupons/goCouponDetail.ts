import { app } from "../../script/app";
import { settings } from "../../script/settings";
import type { CouponModel } from "./couponModel";

/** Opens a coupon's details: those of a store coupon lie on the membership programme's own page. */
export function goCouponDetail(coupon: CouponModel, pageTitle: string): void {
  if (coupon.webType !== "store") {
    app.open("coupon_details_win", coupon);
    return;
  }
  const query = new URLSearchParams({ fragment: "cardinfo", id: coupon.verifyCodeMd5, seq: coupon.seq });
  app.host("goWexoUrl", {
    wexoUrl: `${settings.SHOP_SERVER_MEMBERSHIP}ru/view/member.php?${query}`,
    wexoTitle: pageTitle,
  });
}

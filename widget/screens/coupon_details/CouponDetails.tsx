/*
 * Lays out one coupon from a finished model: title and period, the coupon's face, its codes and
 * its terms. It fetches nothing and keeps no state, so what appears depends on the model alone.
 */
import { t } from "../../script/texts/ru_RU/coupon_detail";
import { CouponFace } from "../../shop/coupons/CouponList";
import type { CouponModel } from "../../shop/coupons/couponModel";
import { BarCode } from "../../ui/BarCode";
import { QrCode } from "../../ui/QrCode";
import "./coupon_details.css";

const Codes = ({ id }: { id: string }) => (
  <section class="card codes">
    <BarCode text={id} />
    <p class="number">{id}</p>
    <QrCode text={id} />
    <p class="quiet">{t.qrcodeContent}</p>
  </section>
);

/** One coupon with its terms and, where a store may ask for them, its codes. */
export function CouponDetails({ model }: { model: CouponModel }) {
  const { couponTitle, couponName, benefit, startDateGe, endDateGe, isShowCode, userCouponId } = model;
  // The name joins the title only for free shipping, recognised by comparing with the translated
  // text, so the model's benefit must use the same wording. Codes need both the flag and an id
  // that is not empty.
  return (
    <main>
      <section class="card summary">
        <h1>{benefit === t.Free_shipping ? `${couponTitle} ${couponName}` : couponTitle}</h1>
        <p class="quiet">
          {t.period}
          <br />
          {startDateGe}-{endDateGe}
        </p>
        <CouponFace model={model} />
      </section>
      {isShowCode && userCouponId && <Codes id={userCouponId} />}
      <section class="card">
        <h2 class="heading">{t.descriptionTitle}</h2>
        <p class="terms">{model.description}</p>
      </section>
    </main>
  );
}

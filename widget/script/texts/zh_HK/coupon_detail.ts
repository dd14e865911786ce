/**
 * Traditional Chinese labels for a coupon's title, discount and validity period.
 */
export const t = {
  title: "優惠券",
  discount: "折扣",
  period: "優惠期限：",
};

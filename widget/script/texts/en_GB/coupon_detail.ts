/**
 * English labels for the details of a coupon: its discount and offer period.
 */
export const t = {
  title: "COUPONS",
  discount: "Discount",
  period: "Offer Period:",
};

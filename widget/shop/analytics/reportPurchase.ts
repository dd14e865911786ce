/*
 * Reports placed orders to the host's analytics. Each order becomes one purchase record, and the
 * whole list goes to the host in a single call; a second event then reports checkout step 3 with
 * the goods of all orders in one flat list. The scan report is separate and goes out before or
 * after the purchase call, as the caller chooses. Both events build their product lines through
 * `orderedLine`, so their prices agree.
 */
import type { TempOrder, TempOrderLine } from "../../records/checkout";
import { app } from "../../script/app";
import { kopecks } from "../../script/formats";
import { settings } from "../../script/settings";
import { totalAccount } from "../checkout/placing/formalOrder";
import { type GaProductLine, gaProductLine } from "./productLine";
import { hasPidOrNot, reportScan } from "./scans";

type Speed = "express" | "standard";

const checkoutPage = (pageTitle: string) => ({
  siteType: "mobile",
  pageType: "checkout",
  pageTitle,
  pageName: `checkout: ${pageTitle}`,
  pageCategory: "page category",
});

/** The analytics expect these fields with these very texts; the express page leaves them out. */
const visitor = {
  visitorLoginState: "registered",
  lifetimeOrders: "##",
  lifetimeValue: "##.##",
  customerCountry: "RU",
  customerEmail: settings.SHOP_ANALYTICS_EMAIL,
  customerEmailHashed: "asdfj3j342j4lfoe",
};
const unspecified = {
  shippingMethod: "buy online",
  paymentMethod: "credit card",
  paymentType: "visa/mastercard/amex/paypal",
  billingZipCode: "user billing zip code",
  shippingZipCode: "zip code shipped to",
  giftOrder: "yes/no",
};

/**
 * Only the first entry of `orders` is read; a temporary order without one counts as having no
 * goods.
 */
const goodsOf = (order: TempOrder): TempOrderLine[] => order.orders[0]?.products ?? [];

function orderedLine(line: TempOrderLine): GaProductLine {
  // The price before the discount is added up in whole kopecks and only then divided, so that
  // fractions don't drift: 1990 paid after 150.5 off gives (199000 + 15050) / 100 = 2140.5.
  const before = (kopecks(line.productPromotionPrice) + kopecks(line.productTotaldiscount)) / 100;
  return {
    ...gaProductLine(line, line.quantity),
    metric1: line.productPromotionPrice,
    metric2: before,
    metric3: before,
  };
}

/**
 * `revenue` is worked out once for all the orders together, while discount, total, freight and
 * coupon are this order's own. For "express" the spread of `false` adds nothing, which leaves the
 * visitor fields out.
 */
function purchaseRecord(order: TempOrder, id: string, revenue: string, speed: Speed): object {
  return {
    ...checkoutPage("order confirmation"),
    ...(speed === "standard" && visitor),
    userID: order.userId,
    event: "purchase",
    shippingSpeed: speed,
    ...unspecified,
    ecommerce: {
      purchase: {
        actionField: {
          id,
          revenue,
          discount: order.price.discount,
          revenue_without_discount: order.price.total,
          revenue_without_tax: order.price.total,
          tax: "0",
          shipping: order.price.freight,
          coupon: String(order.couponId ?? ""),
        },
        products: goodsOf(order).map(orderedLine),
      },
    },
  };
}

/**
 * Sends one report however many goods there are: a single product scanned since midnight is enough
 * for the first label.
 */
function reportScans(goods: TempOrderLine[]): void {
  const scanned = goods.some((line) => hasPidOrNot(line.productCode));
  reportScan("successfully ordered", scanned ? "Including barcoded products" : "No barcode products");
}

interface Reporting {
  speed: Speed;
  /** Whether goods were scanned is told after the purchase, not before it. */
  scansAfter?: boolean;
}

/** Tells the host's analytics of placed orders; `ids` are the numbers they got, in the order of the orders. */
export function reportPurchase(orders: readonly TempOrder[], ids: string[], how: Reporting): void {
  // `ids` is matched to `orders` by index, so both must keep the same order; an order without a
  // number is sent with "".
  const { speed, scansAfter = false } = how;
  const revenue = totalAccount(orders);
  const goods = orders.flatMap(goodsOf);

  if (!scansAfter) reportScans(goods);
  app.host(
    "GAComfirmOrder",
    orders.map((order, at) => purchaseRecord(order, ids[at] ?? "", revenue, speed)),
  );
  if (scansAfter) reportScans(goods);
  app.host("gaCheckoutFlow", {
    ...checkoutPage("order review"),
    userID: orders.at(-1)?.userId,
    ecommerce: { currencyCode: "RUB", checkout: { actionField: { step: 3 }, products: goods.map(orderedLine) } },
  });
}

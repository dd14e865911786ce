/** A way of delivery as it travels: how the goods go, to which store, and whether a transfer has to bring them there. */
import type { Distribution } from "../../widget/records/cart";
import type { Flag } from "../../widget/records/envelope";
import type { Sent } from "./sent";
import { flag, type Way } from "./world";

const distributions: Distribution[] = ["EXPRESS", "PICKUP", "SITE_SEND"];

export function readWay(sent: Sent): Way {
  const distribution = distributions.find((one) => one === sent.text("distribution")) ?? "EXPRESS";
  const express = distribution === "EXPRESS";
  return {
    distribution,
    store: express ? "" : sent.text("distributionId"),
    transfer: distribution === "PICKUP" && sent.flag("noStockPickup"),
  };
}

export const sameWay = (one: Way, other: Way): boolean =>
  one.distribution === other.distribution && one.store === other.store && one.transfer === other.transfer;

export const wayRecord = ({
  distribution,
  store,
  transfer,
}: Way): { distribution: Distribution; distributionId: string; noStockPickup: Flag | "" } => ({
  distribution,
  distributionId: store,
  noStockPickup: distribution === "PICKUP" ? flag(transfer) : "",
});

/** The host shares the product; the page only says what, and by which channel. */
import type { ProductSummary } from "../../../records/goods";
import { app } from "../../../script/app";
import type { HostRequests } from "../../../script/contracts/hostRequests";
import { settings } from "../../../script/settings";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { getPicUrl } from "../../../shop/products/pictures";
import { reportSharing } from "../reports";

/** This edition offers the first alone, at which the host lets the customer choose. */
const channels = {
  facebookapp: { type: 0 },
  weiXin: { type: "1" },
  weiFriend: { type: "2" },
  weiBo: { type: "3" },
  lineapp: { type: "5", reported: "line" },
  whatsapp: { type: "6", reported: "whatsapp" },
} satisfies Record<string, { type: HostRequests["goShare"]["type"]; reported?: string }>;

/** Whoever gets the link is outside the app. */
const whole = (address: string) => new URL(address, location.origin).href;

export async function share(by: keyof typeof channels, product: Pick<ProductSummary, "productCode" | "name">) {
  const channel = channels[by];
  const { productCode, name } = product;
  if ("reported" in channel) reportSharing(channel.reported, product);
  const shared = await app.host("goShare", {
    shareURL: whole(`${settings.SHOP_SERVER_H5}product?pid=${encodeURIComponent(productCode)}`),
    shareImg: whole(getPicUrl(1, productCode, 1000)),
    shareFullName: name,
    type: channel.type,
    time: Date.now(),
    spu: productCode,
  });
  if (shared) app.toast(t.Sharing_success, { ms: 2500 });
}

/** A browser has no payment modules: the host stands in for the wallet apps, and each answers here in its own words. */
import type { Wallets } from "../../index";
import type { Page } from "../page";
import type { Works } from "../pageRuntime";

export function wallets(works: Works, page: Page): Wallets {
  const paid = async (name: string, order: string) => (await works.host.wallet?.(name, order)) === true;
  return {
    wechat: ({ orderId }) =>
      page.promise(async () => {
        const status = await paid("WeChat Pay", orderId);
        if (works.device().system === "android") works.send("wxPayBack");
        return { status };
      }),
    alipay: (orderText) => page.promise(async () => ({ code: (await paid("Alipay", orderText)) ? 9000 : 6001 })),
    canApplePay: () => page.promise(async () => works.device().system === "ios" && works.host.wallet !== undefined),
    applePay: ({ tn }) => page.promise(async () => ({ result: (await paid("Apple Pay", tn)) ? "success" : "cancel" })),
  };
}

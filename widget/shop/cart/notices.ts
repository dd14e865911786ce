import { app } from "../../script/app";
import { siteData } from "../../script/backend/siteData";
import { t } from "../../script/texts/fixed/orderStart";
import { openBigPop } from "../../ui/overlays/notice";

/**
 * Whether the retailer has stopped all purchases for a while; the customer is told so.
 * The switch is read once a page, or `afresh`. While it can't be read, purchases go on.
 */
export async function purchaseStop(how?: "afresh"): Promise<boolean> {
  const switches = await siteData.switches(how);
  if (switches?.saleTextSwitch !== "Y") return false;
  openBigPop(switches.promptTitle ?? "", switches.saleText || t.stopped);
  return true;
}

/** Shoes can't be paid on delivery when a courier brings them: true when the customer goes on nevertheless. */
export async function askShoeNotice(): Promise<boolean> {
  return (await app.confirm(t.shoes_notice, [t.cancel, t.continue])) === 1;
}

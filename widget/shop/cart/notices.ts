import type { FeatureSwitches } from "../../records/site";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/cart";
import { t as common } from "../../script/texts/fixed/dialogs";

/** Whether the retailer has stopped all purchases for a while. The customer is told why when there is a text for it. */
export async function purchaseStop(switches: FeatureSwitches | undefined): Promise<boolean> {
  if (switches?.saleTextSwitch !== "Y") return false;
  if (switches.saleText) await app.alert(switches.saleText, common.ok, switches.promptTitle);
  return true;
}

/** Shoes can't be paid on delivery when a courier brings them: true when the customer goes on nevertheless. */
export async function askShoeNotice(): Promise<boolean> {
  return (await app.confirm(t.shoes_notice, [t.cancel, t.continue])) === 1;
}

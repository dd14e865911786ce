/** The bar's "OK" where a checkout opened this page: what is ticked or typed is stored before the page closes. */
import { app } from "../../script/app";
import { oneAtATime } from "../../script/oneAtATime";
import { stored } from "../../shop/checkout/confirmation/confirmation";
import { confirmTick } from "./addressChoice";
import { deliveryKnown } from "./delivery";
import { tickOpen } from "./homeAddress";
import { recipientSaved } from "./point/pointChoice";

export const backToCheckout = oneAtATime(async () => {
  if (!(await stored.settled())) return;
  if (tickOpen.peek() && !(await confirmTick())) return;
  if (!(await recipientSaved())) return;
  // For a new address the carrier is stored again, with the new postcode.
  await deliveryKnown();
  if (await stored.settled()) app.close();
});

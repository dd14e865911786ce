/** The customer's address book on the back end. */

import type { ShippingAddress } from "../../records/customer";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { signedIn } from "../../script/session";
import { t } from "../../script/texts/fixed/requests";
import { withoutWayBack } from "../../script/withoutWayBack";

export const mostAddresses = 20;

/** What every card shows or is known by. The rest stays as it came: the forms tell a missing part from an empty one. */
const blank = { addressId: "", mobileNumber: "", areaCode: "", fixedNumber: "" };

function read(reply: ReplyEnvelope<ShippingAddress> | undefined): ReplyEnvelope<ShippingAddress> | undefined {
  return reply && { ...reply, resp: reply.resp.filter(Boolean).map((one) => ({ ...one, ...filled(blank, one) })) };
}

export const addressStore = {
  /** Nothing when it could not be read. */
  async load(): Promise<ShippingAddress[] | undefined> {
    return read(await newDataRequest<ShippingAddress>(api.choiceAddress, { overlay: "none" }))?.resp;
  },

  /** The whole reply, as the edit forms take it. */
  async one(addressId: string): Promise<ReplyEnvelope<ShippingAddress> | undefined> {
    const reply = read(await newDataRequest<ShippingAddress>(api.getOneAddress, { path: addressId }));
    return reply?.resp.length === 0 ? void app.toast(t.request_error) : reply;
  },

  async setDefault(addressId: string): Promise<boolean> {
    tellChange("addresses");
    const written = () => newDataRequest(api.setDefaultAddress, { path: addressId });
    return (await withoutWayBack(written)) !== undefined;
  },

  /** True once it is gone; the checkouts read their orders again. `refusal` is said in place of the back end's words. */
  async remove(addressId: string, refusal?: string): Promise<boolean> {
    // The store finder must not go on searching round it.
    if (String(app.shared.get("addressId")) === addressId) app.shared.remove("addressId");
    tellChange("addresses");
    const reply = await withoutWayBack(() => newDataRequest(api.deleteAddress, { path: addressId, refused: "return" }));
    // After a lost answer the address may be gone too; after a refused token it is not.
    const mayBeGone = reply ? reply.success : signedIn();
    if (mayBeGone) app.events.send("deleteAddress");
    else if (reply) app.toast(refusal ?? (reply.msg || t.request_error));
    return reply?.success === true;
  },
};

/** The customer's address book on the back end. */

import type { ShippingAddress } from "../../records/customer";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";

/** Ids may come as numbers; they are compared as texts. */
function withTextIds(reply: ReplyEnvelope<ShippingAddress> | undefined) {
  return reply && { ...reply, resp: reply.resp.map((one) => ({ ...one, addressId: String(one.addressId) })) };
}

export const addressStore = {
  /** Nothing when it could not be read. */
  async load(): Promise<ShippingAddress[] | undefined> {
    const reply = await newDataRequest<ShippingAddress>(api.choiceAddress, { overlay: "own" });
    return withTextIds(reply)?.resp;
  },

  one: async (addressId: string) =>
    withTextIds(await newDataRequest<ShippingAddress>(api.getOneAddress, { path: addressId })),

  /** True once it is gone; the checkouts read their orders again. */
  async remove(addressId: string): Promise<boolean> {
    // The store finder must not go on searching round it.
    if (String(app.shared.get("addressId")) === addressId) app.shared.remove("addressId");
    const reply = await newDataRequest(api.deleteAddress, { path: addressId });
    if (reply) app.events.send("deleteAddress");
    return reply !== undefined;
  },
};

/** Posts a form that has passed its checks, and tells the customer and the other screens. */
import type { AddressForm } from "../../../records/addresses";
import type { ReplyEnvelope } from "../../../records/envelope";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { t as edited } from "../../../script/texts/ru_RU/edit_address";
import { t as added } from "../../../script/texts/ru_RU/new_address";
import type { FormKind } from "./fields";

function refusalText({ msgCode, msg }: ReplyEnvelope, { stored, t }: FormKind): string {
  if (msgCode === "UR_ADD_002" || msgCode === "UR_ADD_003") return t.input_correct_telephone;
  if (msgCode === "UR_MOBILE_02") return t.phone_invalid;
  return msgCode === "REQUEST_ERROR_01" && !stored ? msg : "";
}

/** True once it is saved. */
export async function sendAddress(body: AddressForm, kind: FormKind): Promise<boolean> {
  const { stored } = kind;
  const reply = await newDataRequest<{ addressId?: string | number }>(stored ? api.editAddressInfo : api.addAddress, {
    path: stored?.addressId,
    body,
    refused: "return",
    resp: "optional",
  });
  if (!reply?.success) {
    if (reply) app.toast(refusalText(reply, kind));
    return false;
  }

  if (stored) {
    app.events.send("editOneNewAddress");
    app.toast(edited.edit_address_success, { ms: 2500 });
  } else {
    const addressId = String(reply.resp[0]?.addressId ?? "");
    app.events.send("getInfoFromNewAddress", { newAddress: { ...body, addressId } });
    app.events.send("addOneNewAddress", { newAddressId: addressId });
    app.toast(added.add_address_success);
  }
  return true;
}

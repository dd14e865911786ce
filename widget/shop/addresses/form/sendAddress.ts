/** Posts a form that has passed its checks, and tells the customer and the other screens. */
import type { AddressForm } from "../../../records/addresses";
import type { ReplyEnvelope } from "../../../records/envelope";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { t as requests } from "../../../script/texts/fixed/requests";
import { t as edited } from "../../../script/texts/ru_RU/edit_address";
import { t as added } from "../../../script/texts/ru_RU/new_address";
import { addressStore } from "../addressStore";
import type { FormKind } from "./fields";

function refusalText({ msgCode, msg }: ReplyEnvelope, { t }: FormKind): string {
  if (msgCode === "UR_ADD_002" || msgCode === "UR_ADD_003") return t.input_correct_telephone;
  if (msgCode === "UR_MOBILE_02") return t.phone_invalid;
  return msg || requests.request_error;
}

function tellAdded(body: AddressForm, addressId: string): void {
  app.events.send("getInfoFromNewAddress", { newAddress: { ...body, addressId } });
  app.events.send("addOneNewAddress", { newAddressId: addressId });
  app.toast(added.add_address_success);
}

/** What makes two addresses the same one. */
const compared = [
  "lastName",
  "firstName",
  "middleName",
  "mobilenumber",
  "cityName",
  "streetName",
  "buildingName",
  "address",
  "zipcode",
] as const;

/** A new address went out and no answer came: sent again unchecked, it could stand in the book twice. */
let mayBeInBook = false;

/** True once it is saved. */
export async function sendAddress(body: AddressForm, kind: FormKind): Promise<boolean> {
  const book = mayBeInBook ? await addressStore.load() : [];
  if (!book) return false;
  const twin = book.find((address) =>
    compared.every((part) => String(address[part] ?? "").trim() === body[part].trim()),
  );
  if (twin) {
    tellAdded(body, twin.addressId);
    return true;
  }

  const { stored } = kind;
  const reply = await newDataRequest<{ addressId?: string | number }>(stored ? api.editAddressInfo : api.addAddress, {
    path: stored?.addressId,
    body,
    refused: "return",
  });
  if (!reply) app.events.send("addressSaveUnanswered");
  if (!reply?.success) {
    if (reply) app.toast(refusalText(reply, kind));
    else mayBeInBook = !stored;
    return false;
  }

  if (stored) {
    app.events.send("editOneNewAddress");
    app.toast(edited.edit_address_success, { ms: 2500 });
  } else {
    tellAdded(body, String(reply.resp[0]?.addressId ?? ""));
  }
  return true;
}

/** What the back end is sent when the customer chooses something for a temporary order. */

import type { CarrierOption, PayMethod, TempOrderAddressUpdate, TempOrderOtherInfo } from "../../../records/checkout";
import type { ShippingAddress } from "../../../records/customer";
import { app } from "../../../script/app";
import { fullName } from "../../addresses/addressLine";
import { carrierDay } from "../carriers/carriers";

export interface Delivery {
  payMethod: PayMethod;
  /**
   * Without a carrier, otherInfo sends the company, both days and the zip code as "".
   */
  carrier: CarrierOption | undefined;
  /** The delivery service's own id of the city, "" when it has none. */
  dpdId: string;
  zipCode: string;
}

export function otherInfo(tempId: string, { payMethod, carrier, dpdId, zipCode }: Delivery): TempOrderOtherInfo {
  // Read once, so that both delivery days are counted from the same moment.
  const now = Date.now();
  // A template that isn't set becomes the text "undefined", which parses to NaN and is sent as
  // null; "12" is sent as 12.
  const template = Number.parseInt(String(app.shared.get("freightTemplateId")), 10);
  return {
    freightTemplateId: Number.isNaN(template) ? null : template,
    tempId,
    payMethod,
    planExpressCompany: carrier?.expressCompany ?? "",
    planMinDeliveryDate: carrier ? carrierDay(carrier.minDeliveryDay, now) : "",
    planMaxDeliveryDate: carrier ? carrierDay(carrier.maxDeliveryDay, now) : "",
    dpdId,
    zipCode: carrier ? zipCode : "",
  };
}

/**
 * payOnline sends this as it is, while payOnlineAtPoint puts the order's stored carrier and days
 * over the blanks.
 */
export const onlineWithoutCarrier = (tempId: string): TempOrderOtherInfo =>
  otherInfo(tempId, { payMethod: "online", carrier: undefined, dpdId: "", zipCode: "" });

/**
 * The home address goes by its id; the contact is sent beside it, with the name joined by
 * fullName.
 */
export const homeUpdate = (tempId: string, address: ShippingAddress): TempOrderAddressUpdate => ({
  distribution: "EXPRESS",
  tempId,
  distributionId: address.addressId,
  contact: { userPhone: address.mobileNumber, name: fullName(address) },
});

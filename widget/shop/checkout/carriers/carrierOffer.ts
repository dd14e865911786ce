import type { CarrierOption, PayMethod, StockQueryItem } from "../../../records/checkout";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest, type Overlay } from "../../../script/backend/requests";
import { settings } from "../../../script/settings";
import { type Destination, readCarriers } from "./carriers";

interface CarrierOffer {
  options: CarrierOption[];
  dpdId: string;
}

interface Question {
  tempId: string;
  destination: Destination;
  payMethod: PayMethod;
  /** The order's goods, as the cart or product page passed them in `queryStock`. */
  products: StockQueryItem[] | undefined;
  overlay: Overlay;
}

/** The delivery service's id of the address's city; "" if it knows none. Carriers can be asked without it. */
async function deliveryId({ cityKladrId }: Destination, overlay: Overlay): Promise<string> {
  if (!cityKladrId) return "";
  const answer = await newDataRequest<{ suggestions?: { data?: { dpd_id?: string } }[] }>(api.deliveryId, {
    auth: false,
    headers: { Authorization: `Token ${settings.SHOP_SUGGESTIONS_TOKEN}` },
    body: { query: cityKladrId },
    overlay,
  });
  return answer?.suggestions?.[0]?.data?.dpd_id ?? "";
}

/** Asks which carriers bring the order there with this way to pay. Gives nothing when the request fails. */
export async function askCarriers(question: Question): Promise<CarrierOffer | undefined> {
  const { tempId, destination, payMethod, products, overlay } = question;
  const dpdId = await deliveryId(destination, overlay);
  const asked = {
    orderNum: [tempId],
    city: destination.city,
    payMethod,
    ...(products && { products }),
    dpdId,
    zipCode: destination.zipcode,
  };
  const reply = await newDataRequest<{ expressCompanyInfo?: unknown }>(api.expressCompanyAndFees, {
    body: { orders: [asked] },
    overlay,
  });
  return reply && { options: readCarriers(reply.resp[0]?.expressCompanyInfo), dpdId };
}

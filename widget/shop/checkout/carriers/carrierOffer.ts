import type { CarrierOption, PayMethod, StockQueryItem, TempOrder, TempOrderAddress } from "../../../records/checkout";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest, type Overlay } from "../../../script/backend/requests";
import { settings } from "../../../script/settings";
import { readCarriers } from "./carriers";

interface CarrierOffer {
  options: CarrierOption[];
  dpdId: string;
}

interface Question {
  order: TempOrder;
  payMethod: PayMethod;
  /** The same goods, as the page that opened the confirmation counted them. */
  products: StockQueryItem[] | undefined;
  overlay: Overlay;
}

/** The delivery service's own id of a city. Carriers are asked without it when the service knows none. */
async function deliveryId({ cityKladrId }: TempOrderAddress, overlay: Overlay): Promise<string> {
  if (!cityKladrId || cityKladrId === "null") return "";
  const answer = await newDataRequest<{ suggestions?: { data?: { dpd_id?: string } }[] }>(api.deliveryId, {
    auth: false,
    headers: { Authorization: `Token ${settings.SHOP_SUGGESTIONS_TOKEN}` },
    body: { query: cityKladrId },
    overlay,
  });
  return answer?.suggestions?.[0]?.data?.dpd_id ?? "";
}

/** Who brings an order to its own address when it is paid this way; nothing when that can't be known now. */
export async function askCarriers(question: Question): Promise<CarrierOffer | undefined> {
  const { order, payMethod, products, overlay } = question;
  const address = order.orders[0]?.address;
  if (!address?.city) return { options: [], dpdId: "" };
  const dpdId = await deliveryId(address, overlay);
  const asked = {
    orderNum: [order.tempId],
    city: address.city,
    payMethod,
    ...(products && { products }),
    dpdId,
    zipCode: address.zipcode ?? "",
  };
  const reply = await newDataRequest<{ expressCompanyInfo?: unknown }>(api.expressCompanyAndFees, {
    body: { orders: [asked] },
    overlay,
  });
  return reply && { options: readCarriers(reply.resp[0]?.expressCompanyInfo), dpdId };
}

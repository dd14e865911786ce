import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";

/** Whether a product is known not to be paid on delivery. The answer doesn't name it, so each is asked for alone. */
export async function isPrepaidOnly(productCode: string): Promise<boolean> {
  const reply = await newDataRequest<{ isCod?: boolean } | null>(api.supportCod, {
    body: [productCode],
    overlay: "none",
    refused: "return",
  });
  return reply?.success === true && reply.resp.length > 0 && !reply.resp[0]?.isCod;
}

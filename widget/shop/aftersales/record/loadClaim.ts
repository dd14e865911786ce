import * as api from "../../../script/backend/endpoints";
import { readRecord } from "../readRecord";
import { blankClaim, type Claim } from "./claim";

export const loadClaim = (id: string): Promise<Claim | undefined> =>
  readRecord(api.seeChargebackDetail, id, blankClaim);

/** The id of the refund before shipment that was filed on a line. */
export async function claimOfLine(detailId: string): Promise<string | undefined> {
  const found = await readRecord(api.seeRefund, detailId, { id: "" }, ({ id }) => id !== "");
  return found?.id;
}

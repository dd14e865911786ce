/** Finds an application whose answer was lost. */
import * as api from "../../script/backend/endpoints";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { readRecord } from "../../shop/aftersales/readRecord";
import { params, readLine } from "./line";

const ended = ["REFUSED", "SUCCESS", "OFFLINE_SUCCESS", "FAILED", "CLOSED", "TIME_CLOSED"];
const blankList = [{ id: "", status: "" }];

/**
 * The form is offered only while the line has no open claim, so an open one is the new one. False when there is none,
 * nothing when that could not be read, and "" when the order lists no such claim.
 */
export async function findFiled(kind: ClaimKind): Promise<string | false | undefined> {
  const line = await readLine();
  if (!line) return undefined;
  if (line.notEndNum === 0) return false;
  const path = [params.orderNum, line.orderInfo.productId];
  const claims = await readRecord(api.seeAfterSalesCondition, path, { returns: blankList, refunds: blankList });
  if (!claims) return undefined;
  return claims[kind === "return" ? "returns" : "refunds"].find(({ status }) => !ended.includes(status))?.id ?? "";
}

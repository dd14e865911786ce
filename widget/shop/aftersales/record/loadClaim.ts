import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/endpoint";
import * as api from "../../../script/endpoints";
import { isRecord } from "../../../script/filled";
import { newDataRequest } from "../../../script/requests";
import { t } from "../../../script/texts/fixed/requests";
import { type Claim, readClaim } from "./claim";

/** The elements of a reply that must hold a record: a success without one is no answer. */
export async function loadRecord(operation: Endpoint<"gateway">, id: string): Promise<unknown[] | undefined> {
  const reply = await newDataRequest(operation, { path: id, overlay: "own" });
  if (reply && !isRecord(reply.resp[0])) return void app.toast(t.request_error);
  return reply?.resp;
}

export async function loadClaim(id: string): Promise<Claim | undefined> {
  const sent = await loadRecord(api.seeChargebackDetail, id);
  return sent && readClaim(sent[0]);
}

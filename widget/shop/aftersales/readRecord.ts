import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import { filled, isRecord } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/fixed/requests";

/** The one record of a reply, by its id. One that is absent, or lacks what the caller `needs`, is a failed request. */
export async function readRecord<T>(
  endpoint: Endpoint<"gateway">,
  id: string | string[],
  blank: T,
  needs: (record: T) => boolean = () => true,
): Promise<T | undefined> {
  const reply = await newDataRequest(endpoint, { path: id, overlay: "none" });
  if (!reply) return undefined;
  const record = filled(blank, reply.resp[0]);
  return isRecord(reply.resp[0]) && needs(record) ? record : void app.toast(t.request_error);
}

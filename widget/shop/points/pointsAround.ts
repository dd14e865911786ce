import type { PickPoint } from "../../records/addresses";
import type { Endpoint } from "../../script/backend/endpoint";
import { newDataRequest } from "../../script/backend/requests";
import type { Degrees } from "../location/position";
import { isPoint } from "./pickPoint";

/** The nearest first; nothing when no answer came. The back end says that there are none by refusing. */
export async function pointsAround(search: Endpoint<"gateway">, body: Degrees): Promise<PickPoint[] | undefined> {
  const reply = await newDataRequest(search, {
    body,
    overlay: "none",
    refused: "return",
  });
  return reply && (reply.success ? reply.resp.filter(isPoint) : []);
}

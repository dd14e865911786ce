import type { PickPoint } from "../../records/addresses";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";
import type { Degrees } from "../location/position";
import { isPoint } from "./pickPoint";

/** The nearest first; nothing when no answer came. The back end says that there are none by refusing. */
export async function pointsAround({ latitude, longitude }: Degrees): Promise<PickPoint[] | undefined> {
  const reply = await newDataRequest(api.newPickUpSiteList, {
    body: { longitude, latitude },
    overlay: "own",
    refused: "return",
    resp: "optional",
  });
  return reply && (reply.success ? reply.resp.filter(isPoint) : []);
}

import { app } from "../../script/app";
import { endpointAddress } from "../../script/backend/address";
import * as api from "../../script/backend/endpoints";
import { readEnvelope } from "../../script/backend/replyForm";
import { sameCustomer, whoIsSignedIn } from "../../script/customer/pageOwner";
import { getLang } from "../../script/language";
import { plainToken } from "../../script/session";

/** Long enough for a large photo on a slow line; without an end the form could never be sent. */
const seconds = 120;

/** Gives the address under which the back end keeps the file. It covers no page, and a failure says nothing. */
export async function uploadPhoto(path: string): Promise<string | undefined> {
  if (whoIsSignedIn() !== "same") await sameCustomer();
  const reply = await app
    .http({
      url: endpointAddress(api.uploadImgs, {}, { language: getLang() }),
      method: "POST",
      headers: { Authorization: `bearer${plainToken()}` },
      file: { field: "files", path },
      seconds,
    })
    .catch(() => undefined);
  const envelope = readEnvelope(reply?.body);
  const address = envelope?.success && envelope.resp[0];
  return typeof address === "string" && address ? address : undefined;
}

import type { HttpFailure } from "../../../runtime";
import { app } from "../../script/app";
import { endpointAddress } from "../../script/backend/address";
import * as api from "../../script/backend/endpoints";
import { readEnvelope } from "../../script/backend/replyForm";
import { sameCustomer, whoIsSignedIn } from "../../script/customer/pageOwner";
import { getLang } from "../../script/language";
import { plainToken, refused } from "../../script/session";

/** Long enough for a large photo on a slow line; without an end the form could never be sent. */
const seconds = 120;

/**
 * Gives the address under which the back end keeps the file. It covers no page, and a failure says nothing. `again`: it
 * may go out a second time if its token was refused.
 */
export async function uploadPhoto(path: string, again = true): Promise<string | undefined> {
  if (whoIsSignedIn() !== "same") await sameCustomer();
  const sent = { token: plainToken(), at: Date.now() };
  try {
    const { body } = await app.http({
      url: endpointAddress(api.uploadImgs, {}, { language: getLang() }),
      method: "POST",
      headers: { Authorization: `bearer${sent.token}` },
      file: { field: "files", path },
      seconds,
    });
    const envelope = readEnvelope(body);
    const address = envelope?.success && envelope.resp[0];
    return typeof address === "string" && address ? address : undefined;
  } catch (failure) {
    // Nothing else on the form would tell that the session has ended, and no photo could ever be sent.
    const renewed = (failure as HttpFailure).status === 401 && (await refused(sent, true));
    return renewed && again ? uploadPhoto(path, false) : undefined;
  }
}

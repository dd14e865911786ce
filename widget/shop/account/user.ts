import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";

const blank = { userId: "", mobileNumber: "" };

/** Who the token belongs to. */
export async function readUser(headers?: { noMustToken: "true" }): Promise<typeof blank | undefined> {
  const user = await newDataRequest(api.getUserId, { reply: "bare", overlay: "none", headers });
  return user === undefined ? undefined : filled(blank, user);
}

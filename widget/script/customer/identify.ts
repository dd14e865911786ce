/** Asks the back end which customer a new token belongs to. The first window asks for all pages, as it closes last. */
import type { HttpFailure } from "../../../runtime";
import { app } from "../app";
import { endpointAddress } from "../backend/address";
import * as api from "../backend/endpoints";
import { filled } from "../backend/filled";
import type { TokenOwner } from "../contracts/storage";
import { getLang } from "../language";
import { plainToken } from "../session";
import { keepOwner, storedCustomer } from "./storedCustomer";

/** Not by `newDataRequest`, which would wait for this very answer. A failure shows no toast and opens no sign-in. */
async function askOwner(token: string, again = true): Promise<Omit<TokenOwner, "fingerprint">> {
  // A page has met a refusal and removed it. Nobody knows any more whose it was, and the pages hold that customer's data.
  if (!token) return { id: "" };
  try {
    const { body } = await app.http({
      url: endpointAddress(api.getUserId, {}, { language: getLang(), route: app.shared.get("env") }),
      method: "GET",
      headers: { Authorization: `bearer${token}`, "Content-Type": "application/json" },
      seconds: 30,
    });
    return { id: filled({ userId: "" }, body).userId };
  } catch (failure) {
    if ((failure as HttpFailure).status === 401) return { id: "", refused: true };
    if (!again) return { id: "" };
    // Without a name her pages close, with all that she has typed there: one lost answer is no reason for it.
    await new Promise((rested) => setTimeout(rested, 1000));
    return askOwner(token, false);
  }
}

const asking = new Set<string>();
/** Pages hear the answers in the order of the tokens, for they compare each with the one before. */
let told = Promise.resolve();

/** Asks whose the newest token is, unless that is known or this page has asked already. */
export function identifyCustomer(): void {
  const customer = storedCustomer(app.shared);
  if (!customer || customer.id !== undefined || asking.has(customer.fingerprint)) return;
  const { fingerprint } = customer;
  const answer = askOwner(plainToken());
  asking.add(fingerprint);
  told = told.then(async () => {
    const owner = { fingerprint, ...(await answer) };
    asking.delete(fingerprint);
    // Another window was quicker.
    if (storedCustomer(app.shared)?.id !== undefined) return;
    if (app.shared.get("formerCustomer")?.id !== owner.id) app.texts.remove("shippingAddressId");
    keepOwner(app.shared, owner);
    app.events.send("customerKnown", owner);
  });
}

/** For the first window, which lies beneath all others: it asks for them too. */
export function identifyWhenTokenChanges(): void {
  app.events.on("tokenChanged", identifyCustomer);
  identifyCustomer();
}

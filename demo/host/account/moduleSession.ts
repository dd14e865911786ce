/**
 * What the module itself keeps of a session. Its own sign-in leaves it there; the panel and the door by address, which
 * go round that sign-in, do the same, for not every window asks the host when it starts.
 */
import { openStore } from "../../../runtime/browser/device/stores";
import { testjiami } from "../../../widget/script/cipher";
import type { SharedKeys } from "../../../widget/script/contracts/storage";
import { forgetCustomer, storedCustomer } from "../../../widget/script/customer/storedCustomer";
import type { Session } from "./session";

export const store = openStore<SharedKeys>("shared", JSON.stringify, JSON.parse);

export function plantSession({ ectoken, env, member }: Session): void {
  store.set("ectoken", testjiami(ectoken) ?? "");
  // Puts the last customer's values aside.
  storedCustomer(store);
  store.set("env", env);
  store.set("memberid", member);
}

export const clearSession = (): void => forgetCustomer(store);

/** The window that a checkout started from: the other edition's payment leads back to it. */
export const keepWinSource = (window: string): void => store.set("winSource", window);

/**
 * The module's own storage, which no real host touches. This one shares its guard against double taps, and clears it when
 * the panel signs out while no window is open to do so.
 */
import { openStore } from "../../../runtime/browser/device/stores";
import type { SharedKeys } from "../../../widget/script/contracts/storage";
import { forgetCustomer } from "../../../widget/script/customer/storedCustomer";

export const store = openStore<SharedKeys>("shared", JSON.stringify, JSON.parse);

export const clearSession = (): void => forgetCustomer(store);

/** The window that a checkout started from: the other edition's payment leads back to it. */
export const keepWinSource = (window: string): void => store.set("winSource", window);

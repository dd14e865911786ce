/*
 * Lays out the sections in two columns under a header with the reset button and the alert they
 * share. It has world read when it appears and again when the pointer or the focus enters, since
 * the sections draw from it.
 */
import { useEffect } from "preact/hooks";
import { BackOfficeSection } from "./BackOfficeSection";
import { BalancesSection } from "./BalancesSection";
import { CustomerSection } from "./CustomerSection";
import { DeviceSection } from "./DeviceSection";
import { RefundsSection } from "./RefundsSection";
import { RequestsSection } from "./RequestsSection";
import { ScreenSection } from "./ScreenSection";
import { ShopSection } from "./ShopSection";
import { act, followModule, refresh, trouble } from "./world";
import "./panel.css";

/** The shop as on its first day, and the app as if just installed. */
async function reset(): Promise<void> {
  await act("reset", {});
  // The message is looked at only after act has finished. If there is one, the stored data and the
  // page stay as they are.
  if (trouble.value) return;
  localStorage.clear();
  // Loading the page anew also drops what lives in memory, such as the signals, and the query of
  // the present address.
  location.assign("/");
}

/** Works the phone beside it, and the shop behind it. */
export function Panel() {
  useEffect(() => {
    refresh();
    // What followModule returns is the clean-up, which runs when the panel goes, as it does when
    // the window becomes too narrow for the frame.
    return followModule();
  }, []);
  return (
    <aside class="panel" aria-label="Host panel" onPointerEnter={refresh} onFocusIn={refresh}>
      <header>
        <h1>Host</h1>
        <button type="button" onClick={reset}>
          Reset the demo
        </button>
      </header>
      {trouble.value && (
        <p class="wrong" role="alert">
          {trouble.value}
        </p>
      )}
      <div class="columns">
        <div>
          <ScreenSection />
          <CustomerSection />
          <DeviceSection />
          <BalancesSection />
          <RefundsSection />
        </div>
        <div>
          <BackOfficeSection />
          <ShopSection />
          <RequestsSection />
        </div>
      </div>
    </aside>
  );
}

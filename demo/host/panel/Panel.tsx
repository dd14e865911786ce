import { useEffect } from "preact/hooks";
import { launch } from "../phone";
import { signOutHere } from "../signIn";
import { BackOfficeSection } from "./BackOfficeSection";
import { CustomerSection } from "./CustomerSection";
import { DeviceSection } from "./DeviceSection";
import { RequestsSection } from "./RequestsSection";
import { ScreenSection } from "./ScreenSection";
import { ShopSection } from "./ShopSection";
import { act, refresh, trouble } from "./world";
import "./panel.css";

async function reset(): Promise<void> {
  await act("reset", {});
  signOutHere();
  launch("index");
}

/** Works the phone beside it, and the shop behind it. */
export function Panel() {
  useEffect(() => {
    refresh();
  }, []);
  return (
    <aside class="panel" aria-label="Host panel" onPointerEnter={refresh}>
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

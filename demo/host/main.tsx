/** The host app in the browser: a phone with the module in it, on wide screens beside the panel that works it. */
import { signal } from "@preact/signals";
import { render } from "preact";
import type { Device, PackageConfig } from "../../runtime";
import { dropStrayTaps } from "../../widget/script/doubleTap";
import { store as moduleStore } from "./account/moduleSession";
import { signInAs } from "./account/signIn";
import { answer } from "./answers";
import { type Door, readDoor } from "./door/door";
import { Panel } from "./panel/Panel";
import { payByWallet } from "./payment";
import { present } from "./phone/overlays";
import { PhoneFrame } from "./phone/PhoneFrame";
import { home, launch, pages, profile, setProfile, switchOn } from "./phone/phone";
import { ownDevice, profiles } from "./phone/profiles";
import { Question } from "./sheets/Sheet";
import "./host.css";

const wide = matchMedia("(min-width: 840px)");
/**
 * A signal, because Host reads it while rendering: crossing 840 pixels then redraws the frame and
 * the panel.
 */
const isWide = signal(wide.matches);

/**
 * A framed phone takes the first profile of the asked system, or the first of the whole list when
 * none has that system.
 */
function deviceFor(system: Door["system"], framed: boolean): Device {
  if (!framed) return ownDevice(system);
  return profiles.find((device) => device.system === system) ?? profiles[0];
}

async function showFault(fault: string): Promise<void> {
  await present((close) => (
    <Question title="This address opens nothing" text={fault} yes="Go to the shop" onAnswer={() => close()} />
  ));
  home();
}

/**
 * A fault ends the way in before anyone is signed in or any page is launched. The sign-in is
 * awaited, so the first page starts only after it has succeeded; when it fails, the customer gets
 * the message and then the home.
 */
async function enter(door: Door): Promise<void> {
  if (door.fault) return showFault(door.fault);
  if (door.user) {
    try {
      await signInAs(door.user);
    } catch {
      return showFault(`There is no demo customer with the phone ${door.user}.`);
    }
  }
  if (door.launch) launch(door.launch.page, door.launch.params);
  else home();
}

function Host({ door, config }: { door: Door; config: PackageConfig }) {
  const framed = door.panel && isWide.value;
  return (
    <main class={framed ? "with-panel" : ""}>
      <PhoneFrame
        framed={framed}
        onReady={(place) => {
          // Has to run before enter, which may launch a page at once: this call hands the phone
          // its place, its configuration and the functions that answer the module.
          switchOn(place, config, { request: answer, wallet: payByWallet });
          enter(door);
        }}
      />
      {framed && <Panel />}
    </main>
  );
}

async function begin(): Promise<void> {
  const [list, written] = await Promise.all([fetch("/pages.json"), fetch("/config.json")]);
  const config = (await written.json()) as PackageConfig;
  pages.value = (await list.json()) as string[];
  // The address is read against the list of pages, so the list must have arrived by now.
  const door = readDoor(new URLSearchParams(location.search), pages.value);
  // Set before the first render, so the phone starts with the right device instead of changing it
  // on the way.
  profile.value = { ...profile.value, device: deviceFor(door.system, door.panel && isWide.value) };
  wide.addEventListener("change", () => {
    isWide.value = wide.matches;
    // Only the framing changes with the width; the system of the present device is kept. Without
    // the panel the phone is never framed, so there is nothing to exchange.
    if (door.panel) setProfile({ device: deviceFor(profile.value.device.system, isWide.value) });
  });
  render(<Host door={door} config={config} />, document.body);
}

// Called ahead of begin, so it is in place before anything is drawn.
dropStrayTaps(moduleStore);
begin();

/** The phone: the runtime in it, what its device profile says, and the windows that the host opens there. */
import { signal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import type { Device, Key, Payload } from "../../../runtime";
import { type Granted, type Host, type Shell, start, type Whereabouts } from "../../../runtime/browser";
import type { HostEvents } from "../../../widget/script/contracts/hostAnswers";
import { session } from "../account/session";
import { leaveTop, present } from "./overlays";
import { profiles } from "./profiles";

export const moscow = { latitude: 55.75582, longitude: 37.61729 };

interface Profile {
  device: Device;
  place: Whereabouts;
  granted: Granted;
}

export const profile = signal<Profile>({
  device: profiles[0],
  place: moscow,
  granted: { location: "ask", album: "ask" },
});

/** Names of the pages that the module holds. */
export const pages = signal<readonly string[]>([]);

const { SHOP_MAP_TILES: address, SHOP_MAP_CREDIT: credit } = import.meta.env;
const mapTiles = address ? { address, credit } : undefined;

let running: Shell | undefined;

function shell(): Shell {
  if (!running) throw new Error("The phone is not switched on yet");
  return running;
}

export function switchOn(place: HTMLElement, config: Host["config"], answers: Pick<Host, "request" | "wallet">): void {
  running = start(place, profile.value.device, { pages: pages.value, config, ...answers, left: showHome, mapTiles });
  applyProfile();
  running.onBack(leaveTop);
}

function applyProfile(): void {
  const { device, place, granted } = profile.value;
  shell().profile(device, place, granted);
}

export function setProfile(change: Partial<Profile>): void {
  profile.value = { ...profile.value, ...change };
  applyProfile();
}

export const pressBack = (): void => shell().back(profile.value.device.system === "ios" ? "swipe" : "key");

/**
 * The window's own parameters, and what every launch carries beside them; Android hands them over as one text. The
 * session stands last: parameters can come from a link, whose sender would have the customer use the sender's account.
 */
function launchRecord(params: object): object | string {
  const { ectoken: ecid, env } = session() ?? {};
  const record = { lan: "ru_RU", ...params, ecid, env };
  return profile.value.device.system === "android" ? JSON.stringify(record) : record;
}

export const openWindows = () => shell().windows();
export const backTo = (window: string): void => shell().backTo(window);

/** Whether the app's own home is in sight; nothing until it was first shown, as an address may launch a window at once. */
export const atHome = signal<boolean>();

function showHome(): void {
  atHome.value = true;
}

/** A page that doesn't exist opens nothing, and the home stays. */
function coverHome(): void {
  if (atHome.value && openWindows().length > 0) atHome.value = false;
}

export function home(): void {
  if (openWindows().length > 0) shell().leave();
  else showHome();
}

/** Starts the module anew with this window as its first. */
export function launch(page: string, params: object = {}): void {
  shell().launch(page, launchRecord(params));
  coverHome();
}

export function launchStartPage(): void {
  shell().launchStartPage();
  coverHome();
}

/** Opens a window over what is open. */
export function openWindow(page: string, params: object = {}): void {
  shell().open(page, launchRecord(params));
  coverHome();
}

/** Goes back to what lies beneath the lowest window that shows one of these pages. */
export function backBeneath(covering: readonly string[]): void {
  const open = openWindows();
  const lowest = open.findIndex((window) => covering.includes(window.page));
  if (lowest < 0) return;
  const beneath = open[lowest - 1];
  if (beneath) backTo(beneath.name);
  else home();
}

export function tell<E extends Key<HostEvents>>(event: E, ...value: Payload<HostEvents[E]>): void {
  shell().send(event, value[0]);
}

/** Shows a screen of the host over the module, which hears when it has closed. */
export async function showScreen<T = never>(
  draw: (close: (answer?: T) => void) => ComponentChildren,
): Promise<T | undefined> {
  const answer = await present(draw);
  tell("onResume");
  return answer;
}

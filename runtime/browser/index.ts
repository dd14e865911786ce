/** The app runtime in a browser: one document, the shell, whose pages are `iframe`s in the place the host gives it. */
import "./shell.css";
import type { Device, Off } from "../index";
import { watchKeyboard } from "./device/keyboard";
import { Photos } from "./device/photos";
import { Dialogs } from "./dialogs/dialogs";
import { toasts } from "./dialogs/toasts";
import { element } from "./element";
import { bringLetters } from "./letters";
import { type PageWindow, type Parcel, pack, unpack } from "./page";
import { type OpenHow, pageRuntime, type Works } from "./pageRuntime";
import { Queue } from "./queue";
import type { Granted, Host, Shell, Whereabouts } from "./shell";
import { Stack } from "./stack";
import { texts } from "./texts";
import { WayBack } from "./wayBack";

export type { Granted, Host, Shell, Whereabouts } from "./shell";

/** One `rem` is 100 of the 750 design pixels; wider screens do not enlarge it. */
const rem = (width: number): number => Math.min(width, 750) / 7.5;

/** Parameters may come as JSON text, as Android hands them over; a text that is no JSON counts as none. */
function launchParams(params: object | string): Parcel {
  if (typeof params !== "string") return pack(params);
  try {
    const read = unpack(params);
    // Valid JSON is not enough: `5` and `null` parse without an error, yet become `{}` here. An
    // array passes as an object.
    return pack(read && typeof read === "object" ? read : {});
  } catch {
    return "{}";
  }
}

export function start(place: HTMLElement, device: Device, host: Host): Shell {
  return new BrowserShell(place, device, host);
}

/**
 * The host calls it as `Shell` and each page's runtime as `Works`, so both sides share one stack,
 * one queue and one record of permissions.
 */
class BrowserShell implements Shell, Works {
  place: Whereabouts = "off";
  readonly queue = new Queue();
  readonly photos = new Photos();
  readonly stack: Stack;
  readonly dialogs: Dialogs;
  readonly toast: Works["toast"];
  readonly #box = element("div", { className: "shell" });
  readonly #wayBack: WayBack;
  #device: Device;
  #granted: Granted = { location: "ask", album: "ask" };
  /** Sheets of the host that take the way back, newest last. */
  readonly #sheets = new Set<() => boolean>();
  #others = 0;

  constructor(
    place: HTMLElement,
    device: Device,
    readonly host: Host,
  ) {
    this.#device = device;
    // `held` reads `dialogs`, which is set only below. That works because the stack calls it when
    // input changes, not while it is being built.
    this.stack = new Stack(this.queue, {
      held: () => this.dialogs.open,
      left: () => host.left(),
      closed: (window) => this.photos.release(window),
    });
    this.dialogs = new Dialogs(this.#box, (open) => {
      this.stack.input();
      if (!open) this.stack.top?.takeFocus();
    });
    this.#box.append(this.stack.box);
    this.toast = toasts(this.#box);
    place.append(this.#box);
    bringLetters(document);

    this.#wayBack = new WayBack(
      () => this.stack.windows.length + 2,
      () => this.back(this.#device.system === "ios" ? "swipe" : "key"),
    );
    this.#wayBack.watchTaps(window);
    watchKeyboard(this.#box, (height) => this.#keyboard(height));
    new ResizeObserver(() => this.#scale()).observe(this.#box);
    addEventListener("message", (message) => {
      for (const window of this.stack.windows) window.hear(message);
    });
    window.appShell = { page: (script) => this.#connect(script) };
  }

  launch(page: string, params: object | string): void {
    if (!this.exists(page)) return;
    // The order matters: `closeAll` only marks the windows as leaving and starts no change by
    // itself. As `top` skips marked windows, `open` then finds an empty stack, names its window
    // `root` and sets the change going for old and new alike.
    this.stack.closeAll();
    this.open(page, params);
  }

  launchStartPage(): void {
    this.launch(this.host.config.startPage, {});
  }

  leave(): void {
    const root = this.stack.find("root");
    if (root) this.stack.close(root);
  }

  open(page: string, params: object | string): void {
    this.openWindow(page, launchParams(params));
  }

  backTo(name: string): void {
    const window = this.stack.find(name);
    if (window) this.stack.backTo(window);
  }

  send(event: string, value?: unknown): void {
    // Packed at once, so what the caller changes in `value` later is not sent. The list of pages
    // is read only when the entry runs.
    const parcel = pack(value);
    this.queue.add(() => {
      for (const page of this.stack.pages) page.tell(`event ${event}`, parcel);
    });
  }

  windows(): { name: string; page: string }[] {
    return this.stack.windows.map(({ name, page }) => ({ name, page }));
  }

  back(by: "key" | "swipe"): void {
    this.queue.add(() => {
      // The set keeps the order of adding, so the copy is reversed to ask the newest sheet first;
      // `some` stops at the first that returns true. Dialogs come next, then the top window, which
      // closes only if it does not take the way back itself.
      if ([...this.#sheets].reverse().some((take) => take())) return;
      if (this.dialogs.open) return this.dialogs.leave();
      const { top } = this.stack;
      if (top && !top.takesBack(by)) this.stack.close(top);
    });
  }

  onBack(take: () => boolean): Off {
    this.#sheets.add(take);
    return () => void this.#sheets.delete(take);
  }

  profile(device: Device, place: Whereabouts, granted: Granted): void {
    // Compared as text, so the order of the keys counts too. A new place or permission alone
    // reloads nothing.
    const same = JSON.stringify(device) === JSON.stringify(this.#device);
    this.#device = device;
    this.place = place;
    this.#granted = granted;
    this.#scale();
    if (!same) this.stack.reloadAll();
  }

  /** The device, as large as its screen is now: a browser's window may have changed since. */
  device(): Device {
    const { clientWidth, clientHeight } = this.#box;
    return { ...this.#device, width: clientWidth || this.#device.width, height: clientHeight || this.#device.height };
  }

  async permitted(what: keyof Granted, ask: boolean): Promise<boolean> {
    // The record is held across the question: if `profile` sets another one meanwhile, the answer
    // still goes into the one that was asked about.
    const granted = this.#granted;
    if (granted[what] === "ask" && ask) {
      const question = what === "location" ? texts.mayLocate : texts.mayPhotos;
      const answer = await this.dialogs.confirm(question, [texts.refuse, texts.allow]);
      // Button 0 refuses and button 1 allows. A negative answer writes nothing: the record stays
      // "ask", this call gives false, and the next one may ask again.
      if (answer >= 0) granted[what] = answer === 1;
    }
    return granted[what] === true;
  }

  exists(page: string): boolean {
    const found = this.host.pages.includes(page);
    if (!found) this.toast(texts.noPage(page));
    return found;
  }

  /** The first window is `root`, whatever page it shows. */
  openWindow(page: string, params: Parcel, { as, another, keep }: OpenHow = {}): void {
    if (!this.exists(page)) return;
    // `another` wins over `as`: with the counter at 0, page `detail` becomes `detail 1`, then
    // `detail 2`. The counter never goes back, so such a name is not given twice. A name that is
    // already open makes the stack use that window again.
    const name = another ? `${page} ${++this.#others}` : (as ?? page);
    this.stack.open(this.stack.top ? name : "root", page, params, keep);
  }

  #connect(script: PageWindow): unknown {
    const found = this.stack.connect(script);
    if (!found) throw new Error("The runtime holds no such page");
    const { window, page } = found;
    bringLetters(script.document);
    const { documentElement } = script.document;
    // A width of 375 gives 50px, and 750 or more gives 100px.
    documentElement.style.fontSize = `${rem(this.device().width)}px`;
    // Else the browser goes back by itself when a swipe does.
    documentElement.style.touchAction = "pan-y pinch-zoom";
    // Events inside an `iframe` do not reach the shell's window, so each page's document has to be
    // watched by itself.
    this.#wayBack.watchTaps(script);
    if (this.#device.system === "ios") this.#wayBack.watchSwipes(script, page.frame);
    this.stack.input();
    return pageRuntime(this, window, page);
  }

  /** A turned phone or a resized browser lays the open pages out anew. */
  #scale(): void {
    // At a width of 375, pages get 50px and the shell's own box 15px. A page whose script has not
    // yet asked for the runtime is skipped; it gets its size in `#connect`.
    const size = rem(this.device().width);
    this.#box.style.fontSize = `${size * 0.3}px`;
    this.#box.style.setProperty("--bottom", `${this.#device.bottom}px`);
    for (const { script } of this.stack.pages) if (script) script.document.documentElement.style.fontSize = `${size}px`;
  }

  #keyboard(height: number): void {
    this.queue.add(() => {
      for (const page of this.stack.pages) page.tellKeyboard(height);
    });
  }
}

/**
 * The stack of windows. Calls only mark what is to change; the stack then settles, once the caller's script has ended
 * and all it sent has arrived: the window in front hears `disappear`, the next one is shown and hears `appear`.
 */
import { AppWindow, type Surroundings } from "./appWindow";
import type { Page, PageWindow, Parcel } from "./page";
import type { Queue } from "./queue";

const slideTime = 200;

const slides = () => !matchMedia("(prefers-reduced-motion: reduce)").matches;

interface StackOwner {
  /** Something above all windows, a dialog say, has the input. */
  held(): boolean;
  /** No window is left. */
  left(): void;
  closed(window: AppWindow): void;
}

export class Stack implements Surroundings {
  readonly box = document.createElement("div");
  #windows: AppWindow[] = [];
  /** The window that heard `appear` last. */
  #front?: AppWindow;
  /** The window in sight; it stays so until the next one can be shown. */
  #seen?: AppWindow;
  #highest = 0;
  /** Changes asked for whose callers may still have something to say. */
  #changes = 0;
  /** Slides under way. */
  #slides = 0;

  constructor(
    readonly queue: Queue,
    readonly owner: StackOwner,
  ) {
    this.box.className = "windows";
  }

  /** The open windows, bottom to top. */
  get windows(): AppWindow[] {
    return this.#windows.filter((window) => !window.leaving).sort((a, b) => a.height - b.height);
  }

  get top(): AppWindow | undefined {
    return this.windows.at(-1);
  }

  find(name: string): AppWindow | undefined {
    return this.windows.find((window) => window.name === name);
  }

  /** The first window, if the host launched it on this page: it is named `root` whatever it shows. */
  launchedAs(page: string): AppWindow | undefined {
    const root = this.find("root");
    return root?.page === page ? root : undefined;
  }

  /** Every page that can hear something, closing windows included. */
  get pages(): Page[] {
    return this.#windows.flatMap((window) => window.pages);
  }

  open(name: string, page: string, params: Parcel, keep = false): void {
    const open = this.find(name);
    const window = open ?? new AppWindow(name, this);
    window.height = ++this.#highest;
    window.box.style.zIndex = String(window.height);
    if (!open) {
      this.#windows.push(window);
      this.box.append(window.box);
    }
    if (!(open && keep && open.page === page)) window.load(page, params);
    this.#changed();
  }

  /** Without `root` beneath them, the other windows have nowhere to go back to: they close with it. */
  close(window: AppWindow): void {
    for (const other of window.name === "root" ? this.windows : [window]) other.leaving = true;
    this.#changed();
  }

  closeAll(): void {
    for (const window of this.windows) window.leaving = true;
  }

  backTo(window: AppWindow): void {
    for (const other of this.windows) if (other.height > window.height) other.leaving = true;
    this.#changed();
  }

  reloadAll(): void {
    for (const window of this.windows) window.load(window.page, window.pages[0]?.params, true);
  }

  /** Who takes input: the top window, unless something lies above them all. */
  input(): void {
    const held = this.owner.held();
    const top = this.top;
    for (const window of this.#windows) window.input(window !== top, held);
  }

  screen(): { width: number; height: number } {
    return { width: this.box.clientWidth, height: this.box.clientHeight };
  }

  soon(act: () => void): void {
    this.queue.add(act);
  }

  connect(script: PageWindow): { window: AppWindow; page: Page } | undefined {
    for (const window of this.#windows) {
      const page = window.pages.find(({ frame }) => frame.contentWindow === script);
      if (!page) continue;
      window.connect(page, script);
      return { window, page };
    }
    return undefined;
  }

  progress(window: AppWindow, page?: Page): void {
    if (page && window.drawn(page) && window === this.#front) {
      this.queue.add(() => window === this.#front && page.tell("notice appear"));
    }
    if (window !== this.#front && window.ready && this.#windows.includes(window)) this.queue.add(() => this.#settle());
  }

  #changed(): void {
    this.input();
    this.box.classList.add("moving");
    this.#changes++;
    this.queue.addLast(() => {
      this.#changes--;
      this.#settle();
    });
  }

  #settle(): void {
    if (this.#changes) return;
    const next = this.top;
    if (next && next !== this.#seen && !next.ready) return;
    const last = this.#front;
    if (last && last !== next) {
      this.#front = undefined;
      last.tell("disappear");
      if (last.leaving) last.end();
      // What it says on its way out arrives before anybody's `appear`.
      this.queue.add(() => this.#settle());
      return;
    }
    const closed = this.#bury();
    if (!next) {
      if (closed) this.#leave();
    } else if (next !== last) {
      this.#front = next;
      this.#show(next);
      next.tell("appear");
    } else this.#rest();
  }

  /** Closed windows are gone for everybody; only the one in sight keeps its document until it has slid away. */
  #bury(): boolean {
    const closed = this.#windows.filter(({ leaving }) => leaving);
    for (const window of closed) {
      window.end();
      this.owner.closed(window);
      if (window !== this.#seen) window.box.remove();
    }
    this.#windows = this.windows;
    return closed.length > 0;
  }

  #leave(): void {
    this.owner.left();
    if (!this.top) this.#show(undefined);
  }

  #show(next: AppWindow | undefined): void {
    const last = this.#seen;
    this.#seen = next;
    next?.box.classList.add("seen");
    const focused = document.activeElement;
    if (focused === document.body || this.box.contains(focused)) next?.takeFocus();
    if (last && slides()) this.#slide(last, next);
    else this.#slid(last);
  }

  #slide(last: AppWindow, next: AppWindow | undefined): void {
    const beside = { transform: "translateX(100%)" };
    const timing = { duration: slideTime, easing: "ease-out", fill: "forwards" } as const;
    if (next && next.height > last.height)
      next.box.animate([beside, { transform: "none" }], { ...timing, fill: "none" });
    else last.box.animate([{ transform: "none" }, beside], timing);
    this.#slides++;
    setTimeout(() => {
      this.#slides--;
      this.#slid(last);
    }, slideTime);
  }

  #slid(last: AppWindow | undefined): void {
    if (last && last !== this.#seen) {
      if (this.#windows.includes(last)) last.box.classList.remove("seen");
      else last.box.remove();
    }
    this.#rest();
  }

  /** While windows change places, no tap reaches one that is not where it seems. */
  #rest(): void {
    if (!this.#slides && this.#front === this.top) this.box.classList.remove("moving");
  }
}

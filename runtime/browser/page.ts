/** One page: the `iframe` that shows it, what it listens to, and how far its life has come. */
import type { Off } from "../index";
import { type Heard, Listeners } from "./listeners";

export type PageWindow = Window & typeof globalThis;

/** What crosses from page to page: JSON text, so that no page holds an object of another one. */
export type Parcel = string | undefined;

export const pack = (value: unknown): Parcel => JSON.stringify(value);
export const unpack = (parcel: Parcel): unknown => (parcel === undefined ? undefined : JSON.parse(parcel));

export type BackTaker = (by: "key" | "swipe") => boolean;
export type KeyboardListener = (height: number) => void;

/** Counts the listeners for the way back, whose newest is asked first. */
let takers = 0;

export class Page {
  readonly frame = document.createElement("iframe");
  readonly listeners = new Listeners();
  /** Each with its number. */
  readonly backTakers = new Map<BackTaker, number>();
  readonly keyboardListeners = new Set<KeyboardListener>();
  /** What the runtime draws over the page; it goes when the page does. */
  readonly overlays: HTMLElement[] = [];
  /** The page's own global object, there once its script has asked for the runtime. */
  script?: PageWindow;
  #document?: Document;
  /** Another document of this page has run before, with the same parameters. */
  restarted = false;
  /** Whether its module has run and drawn it. */
  ran = false;
  /** A closed page: nobody hears it any more. */
  gone = false;

  constructor(
    readonly name: string,
    readonly params: Parcel,
    /** Earlier documents that stay in sight until this one has drawn. */
    readonly replaced: Page[] = [],
  ) {
    this.frame.name = name;
    this.frame.title = name;
    this.frame.className = "loading";
  }

  /**
   * The page's script asks for the runtime; false when it has done so before. A document that reloads itself, as the
   * development server has it do, starts without the listeners of the former one.
   */
  begin(script: PageWindow): boolean {
    if (this.#document === script.document) return false;
    if (this.#document) this.restarted = true;
    this.#document = script.document;
    this.script = script;
    this.ran = false;
    this.listeners.clear();
    this.backTakers.clear();
    this.keyboardListeners.clear();
    return true;
  }

  /** Marks the end of the first run; false when it was marked before. */
  drawn(): boolean {
    if (this.ran) return false;
    this.ran = true;
    this.frame.classList.remove("loading");
    for (const page of this.replaced.splice(0)) page.remove();
    return true;
  }

  remove(): void {
    this.gone = true;
    this.frame.remove();
    for (const overlay of this.overlays) overlay.remove();
    for (const page of this.replaced.splice(0)) page.remove();
  }

  takeBack(then: BackTaker): Off {
    this.backTakers.set(then, ++takers);
    return () => void this.backTakers.delete(then);
  }

  watchKeyboard(then: KeyboardListener): Off {
    this.keyboardListeners.add(then);
    return () => void this.keyboardListeners.delete(then);
  }

  /** Reads a parcel into objects of the page's own. */
  open(parcel: Parcel): unknown {
    return parcel === undefined || !this.script ? undefined : this.script.JSON.parse(parcel);
  }

  tell(what: Heard, parcel?: Parcel): void {
    for (const then of this.listeners.of(what)) if (!this.gone) this.run(() => then(this.open(parcel)));
  }

  tellKeyboard(height: number): void {
    for (const then of [...this.keyboardListeners]) this.run(() => then(height));
  }

  /** A page's fault is reported in that page and stops nobody else. */
  run<T>(call: () => T): T | undefined {
    try {
      return call();
    } catch (error) {
      this.script?.reportError(error);
      return undefined;
    }
  }

  /** A promise of the page's own, which stays unsettled once the page is closed. */
  promise<T>(work: () => Promise<T>): Promise<T> {
    const PagePromise = this.script?.Promise ?? Promise;
    return new PagePromise((resolve, reject) => {
      if (this.gone) return;
      work().then(
        (value) => this.gone || resolve(value),
        (error) => this.gone || reject(error),
      );
    });
  }
}

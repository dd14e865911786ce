/** One window of the app: a box that fills the screen, holding its window page and the frames above that. */
import type { Rect } from "../index";
import { heldFocus } from "./focus";
import { Page, type PageWindow, type Parcel, pack } from "./page";

/** So long a window waits for its pages to be drawn before it shows itself all the same. */
const patience = 300;

/** What a window needs of the stack it lies in. */
export interface Surroundings {
  /** A page has drawn itself, or the window's patience has ended. */
  progress(window: AppWindow, page?: Page): void;
  /** Waits until the running script has ended, and what it said so far has arrived. */
  soon(act: () => void): void;
  screen(): { width: number; height: number };
}

interface Frame {
  name: string;
  params: Parcel;
  rect?: Rect;
  /** Address of a page that is none of ours. */
  outside?: string;
  /** The text of such a page. */
  markup?: string;
}

const pageAddress = (name: string): string => `/pages/${name}.html`;

/** Lays a frame at its rectangle; what takes more than half of the screen in a direction follows its size. */
function lay(frame: HTMLElement, rect: Rect, screen: { width: number; height: number }): void {
  const extent = (size: number, whole: number) => (size > whole / 2 ? `calc(100% - ${whole - size}px)` : `${size}px`);
  frame.style.left = `${rect.x}px`;
  frame.style.top = `${rect.y}px`;
  frame.style.width = extent(rect.width, screen.width);
  frame.style.height = extent(rect.height, screen.height);
  frame.style.maxHeight = `calc(100% - ${rect.y}px - var(--keyboard))`;
}

export class AppWindow {
  readonly box = document.createElement("div");
  /** The window page first, then its frames from back to front. */
  pages: Page[] = [];
  /** Asked to close; it goes once the window to be seen next can be shown. */
  leaving = false;
  /** Its place in the stack; higher lies above. */
  height = 0;
  #giveFocus?: () => void;
  #late = false;

  constructor(
    readonly name: string,
    readonly around: Surroundings,
  ) {
    this.box.className = "window";
  }

  get page(): string {
    return this.pages[0]?.name ?? "";
  }

  get ready(): boolean {
    return this.#late || this.pages.every((page) => page.ran);
  }

  /** Marks the end of a page's first run; false when it was marked before. */
  drawn(page: Page): boolean {
    if (!page.drawn()) return false;
    // A screen reader names it by its heading, or by that of its window.
    const heading = page.frame.contentDocument?.querySelector("h1")?.textContent;
    page.frame.title = heading || this.pages[0]?.frame.title || page.name;
    return true;
  }

  /** Loads a window page; what stood here before stays in sight until the new page is drawn. */
  load(name: string, params: Parcel, again = false): void {
    const page = new Page(name, params, this.pages);
    page.restarted = again;
    this.#retire(this.pages);
    this.pages = [page];
    this.#giveFocus = undefined;
    this.#late = false;
    setTimeout(() => {
      this.#late = true;
      this.around.progress(this);
    }, patience);
    page.frame.src = pageAddress(name);
    this.#follow(page);
    this.box.append(page.frame);
  }

  frame(name: string): Page | undefined {
    return this.pages.slice(1).find((page) => page.name === name);
  }

  /** Opens a frame above the others; one that is open starts afresh in its place. */
  openFrame({ name, params, rect, outside, markup }: Frame): void {
    const open = this.frame(name);
    const page = new Page(name, params, open ? [open] : []);
    if (outside || markup !== undefined) page.frame.setAttribute("sandbox", "allow-scripts allow-forms");
    if (markup === undefined) page.frame.src = outside ?? pageAddress(name);
    else page.frame.srcdoc = markup;
    if (rect) lay(page.frame, rect, this.around.screen());
    if (open) this.#succeed(open, page);
    else {
      this.pages.push(page);
      this.#follow(page);
      this.box.append(page.frame);
    }
  }

  /** Lays something above a page and below the later frames; `rect` counts from the page's own corner. */
  layOver(page: Page, overlay: HTMLElement, rect: Rect): void {
    const { offsetLeft, offsetTop } = page.frame;
    lay(overlay, { ...rect, x: offsetLeft + rect.x, y: offsetTop + rect.y }, this.around.screen());
    Object.assign(overlay.style, { position: "absolute", height: `${rect.height}px` });
    page.overlays.push(overlay);
    page.frame.after(overlay);
  }

  reload(page: Page): void {
    if (page === this.pages[0]) {
      this.load(page.name, page.params, true);
      return;
    }
    const next = new Page(page.name, page.params, [page]);
    next.restarted = true;
    next.frame.src = page.frame.src;
    next.frame.style.cssText = page.frame.style.cssText;
    this.#succeed(page, next);
  }

  closeFrame(page: Page): void {
    this.pages = this.pages.filter((other) => other !== page);
    this.around.soon(() => page.remove());
  }

  /** A covered window takes no input; `held` says that something above all windows has it for now. */
  input(covered: boolean, held: boolean): void {
    const idle = covered || held;
    if (idle) this.#giveFocus ??= heldFocus(this.box);
    this.box.inert = covered;
    // An inert box alone would still let a page move the focus into one of its own fields.
    for (const { script } of this.pages) if (script) script.document.documentElement.inert = idle;
  }

  takeFocus(): void {
    const giveFocus = this.#giveFocus;
    this.#giveFocus = undefined;
    if (giveFocus) giveFocus();
    else if (!this.box.contains(document.activeElement)) this.pages[0]?.frame.contentWindow?.focus();
  }

  tell(notice: "appear" | "disappear"): void {
    for (const page of this.pages) if (page.ran) page.tell(`notice ${notice}`);
  }

  /** A browser hides where a page from outside is; one that wants it known posts `{ address }` to its parent. */
  hear({ source, data }: MessageEvent<{ address?: unknown } | null>): void {
    const address = data?.address;
    if (typeof address !== "string" || !this.pages.some(({ frame }) => frame.contentWindow === source)) return;
    this.around.soon(() => {
      for (const page of this.pages) page.tell("notice address", pack(address));
    });
  }

  /** Whether one of the pages takes the way back, the newest listener being asked first. */
  takesBack(by: "key" | "swipe"): boolean {
    const takers = this.pages.flatMap((page) => [...page.backTakers].map(([then, number]) => ({ page, then, number })));
    return takers.sort((a, b) => b.number - a.number).some(({ page, then }) => page.run(() => then(by)));
  }

  /** From now on its pages are gone for everybody. */
  end(): void {
    for (const page of this.pages) page.gone = true;
  }

  #succeed(page: Page, next: Page): void {
    this.pages = this.pages.map((other) => (other === page ? next : other));
    this.#retire([page]);
    this.#follow(next);
    page.frame.after(next.frame);
  }

  /** Pages with a successor may still end what they are saying. */
  #retire(pages: Page[]): void {
    this.around.soon(() => {
      for (const page of pages) page.gone = true;
    });
  }

  /** A page without a script of ours, such as one from outside, is drawn when it has loaded. */
  #follow(page: Page): void {
    page.frame.addEventListener("load", () => this.around.progress(this, page));
  }

  /** A page's first run ends with `DOMContentLoaded`. */
  connect(page: Page, script: PageWindow): void {
    if (page.begin(script))
      script.document.addEventListener("DOMContentLoaded", () => this.around.progress(this, page));
  }
}

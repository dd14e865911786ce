/**
 * The app runtime as pages see it: windows and frames, events, stores, dialogs, HTTP and the native helpers.
 * `browser/` holds the implementation that runs in any browser; another one can take its place without a change in
 * the pages.
 */

/** The tables of names that a module brings along; see `widget/script/app.ts` for ours. */
export interface Contracts {
  pages: object;
  events: object;
  messages: object;
  host: object;
  shared: object;
  texts: object;
  prefs: object;
}

/** What a module's package tells the runtime about itself. */
export interface PackageConfig {
  /** Shown when the host starts the module without naming a window. */
  startPage: string;
  preferences: Record<string, string>;
  permissions: string[];
  /** Origins that requests may go to. */
  access: string;
  /** Hosts whose `https` pages may stand in a frame, beside those of our own address. */
  webHosts: string[];
  /** The native modules in use, each with its own settings. */
  modules: Record<string, Record<string, string>>;
  push: { projectNumber: string; appId: string; apiKey: string; oauthClientId: string };
}

export type Key<T> = keyof T & string;
/** No argument where the table says `undefined`, else exactly one. */
export type Payload<V> = [V] extends [undefined] ? [] : [V];
/** Takes a listener away again. */
export type Off = () => void;

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Device {
  system: "ios" | "android";
  appVersion: string;
  width: number;
  height: number;
  ratio: number;
  /** Safe-area insets. */
  top: number;
  bottom: number;
}

/** Heard by the sender too, in the order sent, before any `appear` that follows; the host's events likewise. */
export interface Channel<E> {
  send<K extends Key<E>>(name: K, ...value: Payload<E[K]>): void;
  /** One function given twice for one name is one listener. */
  on<K extends Key<E>>(name: K, then: (value: E[K]) => void): Off;
  next<K extends Key<E>>(name: K): Promise<E[K]>;
}

/** What a page stores is there for every page before an event that it sends afterwards. */
export interface Store<S> {
  get<K extends Key<S>>(key: K): S[K] | undefined;
  set<K extends Key<S>>(key: K, value: S[K]): void;
  remove(key: Key<S>): void;
}

export interface HttpCall {
  url: string;
  method?: "GET" | "POST";
  headers?: Record<string, string>;
  /** A record goes out as its JSON text, a text unchanged. */
  body?: unknown;
  /** A multipart form with exactly this one file. */
  file?: { field: string; path: string };
  reply?: "json" | "text";
  seconds?: number;
}

export interface HttpReply {
  status: number;
  /** Names in lower case. The module reads `date`, `ec-over-limit`, and after a sign-in `ec_token` and `env`. */
  headers: Record<string, string>;
  body: unknown;
}

export interface HttpFailure {
  /** 0 when no answer came. */
  status: number;
  reason: "offline" | "timeout" | "status" | "form";
  text: string;
}

export interface ListEntry {
  id: string;
  name: string;
  sub?: ListEntry[];
}

export interface ListChoice {
  tree: ListEntry[];
  columns: 1 | 2 | 3;
  selected?: string[];
  title?: string;
  ok: string;
  cancel: string;
}

export interface DateChoice {
  title: string;
  ok: string;
  cancel: string;
  from?: string;
  to?: string;
}

export interface Photo {
  /** Also an image's address. */
  path: string;
  bytes: number;
}

export interface Position {
  latitude: number;
  longitude: number;
}

export interface MapView {
  centre(): Position;
  moveTo(to: Position): void;
  /** `picture` is an image's address. */
  mark(markers: (Position & { id: number; picture: string })[]): void;
  close(): void;
}

export interface FrameOptions {
  rect?: Rect;
  params?: object;
  /** A page from outside, in place of one of the module's. */
  address?: string;
  /** The same by its text. Either runs apart from the module's origin and stores. */
  markup?: string;
  /** Leaves a frame that is open as it is. */
  keep?: true;
}

export interface WechatOrder {
  apiKey: string;
  orderId: string;
  mchId: string;
  nonceStr: string;
  timeStamp: string;
  package: string;
  sign: string;
}

/** The payment modules. Only their word for "paid" settles anything: after any other the money may have gone. */
export interface Wallets {
  /** True means paid. On Android the module also sends the event `wxPayBack` when the customer is back. */
  wechat(order: WechatOrder): Promise<{ status: boolean }>;
  /** 9000 means paid. */
  alipay(orderText: string): Promise<{ code: number | string }>;
  canApplePay(): Promise<boolean>;
  /** "success" means paid; the module may end without an answer. */
  applePay(order: { tn: string; mode: string; merchantId: string }): Promise<{ result: string } | undefined>;
}

/**
 * A covered page runs on: it hears events and gets answers, but its timers may rest. When memory is short, the system
 * may throw it away, and loads it again with its parameters.
 */
export interface Runtime<C extends Contracts> {
  /** Name of this page. */
  readonly name: string;
  /** Name of the window that holds the page: `root` for the first, whatever it shows. Closing that one closes all. */
  readonly window: string;
  /** Whether this page ran before with the same parameters: it was reloaded, or thrown away for lack of memory. */
  readonly restarted: boolean;
  readonly device: Device;
  /** This page's own, whatever name is given: the name only picks the type. */
  params<P extends Key<C["pages"]>>(page: P): C["pages"][P];

  /**
   * A window is named after its page, or `as` says. One of that name that is open comes to the front and starts afresh;
   * with `keep` it stays as it is, if it shows that page. `another` opens a further one, under a name of its own.
   */
  open<P extends Key<C["pages"]>>(
    page: P,
    params: C["pages"][P],
    how?: { as?: string; another?: true; keep?: true },
  ): void;
  /** By default the page's own. What the running script still calls afterwards counts. */
  close(window?: string): void;
  /** Closes all above a window, or only this one if there is none. `root` also answers to the name of its page. */
  backTo(window: string): void;
  /** Opens it above the others; one that is open starts afresh in its place. */
  openFrame(name: string, how?: FrameOptions): void;
  /** Whether a page from outside may stand in a frame; `openFrame` opens no other. */
  mayShow(address: string): boolean;
  closeFrame(name: string): void;
  /** Keeps `sessionStorage`. */
  reload(): void;

  on(what: "appear" | "disappear", then: () => void): Off;
  /** The newest listener of the window is asked first, and true ends it. If none takes it, the window closes. */
  on(what: "back", then: (by: "key" | "swipe") => boolean): Off;
  on(what: "keyboard", then: (height: number) => void): Off;
  /** A page from outside in one of this window's frames has come to another address. */
  on(what: "address", then: (address: string) => void): Off;
  /** Heard by every open page. */
  readonly events: Channel<C["events"]>;
  /** Heard by the pages of this window. */
  readonly messages: Channel<C["messages"]>;
  host<R extends Key<C["host"]>>(request: R, ...payload: Payload<C["host"][R]>): Promise<unknown>;

  readonly shared: Store<C["shared"]>;
  readonly texts: Store<C["texts"]>;
  readonly prefs: Store<C["prefs"]>;

  alert(text: string, button: string, title?: string): Promise<void>;
  /** The number of the button pressed, from 0; -1 when the dialog was left without one. */
  confirm(text: string, buttons: string[], title?: string): Promise<number>;
  /** Stays its time though the page closes. */
  toast(text: string, how?: { ms?: number; place?: "middle" | "bottom" }): void;
  /**
   * Resolves for a status from 200 to 299 whose body reads as asked; rejects with an `HttpFailure` otherwise. It runs to
   * its end though the page closes.
   */
  http(call: HttpCall): Promise<HttpReply>;

  pickList(list: ListChoice): Promise<ListEntry[] | null>;
  pickDate(date: DateChoice): Promise<string | null>;
  pickPhotos(max: number): Promise<Photo[]>;
  takePhoto(): Promise<Photo | null>;
  measure(path: string): Promise<{ bytes: number; width: number; height: number }>;
  /** The copy is a JPEG that holds the picture alone: nothing of when and where it was taken. */
  compress(path: string, how: { quality: number; scale?: number; width?: number; height?: number }): Promise<Photo>;
  mayLocate(ask: boolean): Promise<boolean>;
  /** Null without a fix, never 0/0. */
  locate(seconds?: number): Promise<Position | null>;
  /** It lies above its page, and beneath the frames that open later. */
  openMap(rect: Rect, view: { centre: Position; zoom: number; showUser?: boolean }): Promise<MapView>;
  readonly wallets: Wallets;
  copy(text: string): Promise<boolean>;
  clearCache(): Promise<void>;
}

declare global {
  interface Window {
    /** The shell's door for pages, each an `iframe` in its document. */
    appShell?: { page(script: Window & typeof globalThis): unknown };
  }
}

/** The runtime of this page, bound to the module's own tables. */
export function connect<C extends Contracts>(): Runtime<C> {
  const shell = window.parent.appShell;
  if (shell) return shell.page(window) as Runtime<C>;
  // Opened by its own address: the host app opens it as a window.
  const name = /\/pages\/(\w+)\.html$/.exec(location.pathname)?.[1];
  if (name) location.replace(`/?open=${name}${location.search.replace("?", "&")}`);
  throw new Error("This page runs inside the app's runtime only");
}

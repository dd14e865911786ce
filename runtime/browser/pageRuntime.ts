/** The runtime as one page has it. A closed page may go on calling; nobody listens then. */
import type { Channel, Device, HttpCall, MapView, Off, Runtime, Store } from "../index";
import type { AppWindow } from "./appWindow";
import { http } from "./device/http";
import { type Photos, toJpeg } from "./device/photos";
import { openStore } from "./device/stores";
import { wallets } from "./device/wallets";
import { locate } from "./device/whereabouts";
import type { Dialogs } from "./dialogs/dialogs";
import { choosePhotos } from "./dialogs/photoSheet";
import { pickDate } from "./dialogs/pickDate";
import { pickList } from "./dialogs/pickList";
import type { Toast } from "./dialogs/toasts";
import { element } from "./element";
import { type BackTaker, type KeyboardListener, type Page, type Parcel, pack, unpack } from "./page";
import type { Queue } from "./queue";
import type { Granted, Host, Whereabouts } from "./shell";
import type { Stack } from "./stack";

type Names = Record<string, unknown>;
type Tables = Record<"pages" | "events" | "messages" | "host" | "shared" | "texts" | "prefs", Names>;
type PageRuntime = Runtime<Tables>;

/**
 * `as` names the window and `another` gives it a numbered name of its own. With `keep`, a window
 * of that name that already shows the page comes to the top without loading again.
 */
export interface OpenHow {
  as?: string;
  another?: true;
  keep?: true;
}

/** What all pages share. */
export interface Works {
  readonly host: Host;
  readonly queue: Queue;
  readonly stack: Stack;
  readonly dialogs: Dialogs;
  readonly toast: Toast;
  readonly photos: Photos;
  /** The device, as large as its screen is now. */
  device(): Device;
  /**
   * Changes while pages are open, so it is read at each use and not copied.
   */
  place: Whereabouts;
  /** Whether the customer lets the app use this; asks when it is still open, if `ask` says so. */
  permitted(what: keyof Granted, ask: boolean): Promise<boolean>;
  /** Whether a page exists; tells the customer if not. */
  exists(page: string): boolean;
  openWindow(page: string, params: Parcel, how?: OpenHow): void;
  /** Sends an event to every open page. */
  send(event: string): void;
}

/** Runs a call only while the page is open. */
type Heard = <A extends unknown[]>(call: (...given: A) => void) => (...given: A) => void;

/**
 * Events and messages differ only in `hearers`: events reach the pages of all windows, messages
 * those of the sender's window.
 */
function channel(
  page: Page,
  heard: Heard,
  queue: Queue,
  kind: "event" | "message",
  hearers: () => Page[],
): Channel<Names> {
  return {
    send: heard((name: string, value: unknown) => {
      // The value is packed when the page sends it, but `hearers` is asked when the entry runs, so
      // pages that have come or gone in between are counted rightly.
      const parcel = pack(value);
      queue.add(() => {
        for (const hearer of hearers()) hearer.tell(`${kind} ${name}`, parcel);
      });
    }),
    on: (name, then) => page.listeners.on(`${kind} ${name}`, then),
    // The listener is set before `next` returns, so a page may call `next` first and then send
    // what causes the answer. It takes itself away at the first value.
    next: (name) =>
      page.promise(
        () =>
          new Promise((resolve) => {
            const off = page.listeners.on(`${kind} ${name}`, (value) => {
              off();
              resolve(value);
            });
          }),
      ),
  };
}

function store(
  heard: Heard,
  prefix: string,
  write: (value: unknown) => string,
  read: (text: string) => unknown,
): Store<Names> {
  // Only writing is bound to the open page: a closed one can still read, but its `set` and
  // `remove` do nothing.
  const { get, set, remove } = openStore(prefix, write, read);
  return { get, set: heard(set), remove: heard(remove) };
}

/** Windows and frames, as the page may change them. */
function windowCalls(works: Works, window: AppWindow, page: Page, heard: Heard) {
  const { stack, host } = works;
  return {
    open: heard((name: string, params: unknown, how?: OpenHow) => works.openWindow(name, pack(params), how)),
    close: heard((name?: string) => {
      // Without a name the page closes its own window. One that is already leaving is not closed a
      // second time.
      const closing = name === undefined ? window : stack.find(name);
      if (closing && !closing.leaving) stack.close(closing);
    }),
    backTo: heard((name: string) => {
      // Three cases in turn: a window of that name, the first window if it was launched on that
      // page, or else the caller's own window closes. A window launched on `home` is named `root`,
      // so `backTo("home")` finds it only by the second.
      const target = stack.find(name) ?? stack.launchedAs(name);
      if (target) stack.backTo(target);
      else if (!window.leaving) stack.close(window);
    }),
    openFrame: heard((...[name, how = {}]: Parameters<PageRuntime["openFrame"]>) => {
      // With `keep`, a frame of this name stays as it is, even if the address or parameters now
      // differ.
      if (how.keep && window.frame(name)) return;
      const outside = how.address === undefined ? undefined : outsideAddress(how.address, host.config.webHosts);
      const { rect, markup } = how;
      // A frame shows an outside address, given markup or a page of the app. An address that was
      // refused does not fall back to the page called `name`. As `exists` comes last, the customer
      // hears of a missing page only when a page was really meant.
      if (outside || markup !== undefined || (how.address === undefined && works.exists(name))) {
        window.openFrame({ name, params: pack(how.params ?? {}), rect, outside, markup });
      }
    }),
    mayShow: (address: string) => outsideAddress(address, host.config.webHosts) !== undefined,
    closeFrame: heard((name: string) => {
      const frame = window.frame(name);
      if (frame) window.closeFrame(frame);
    }),
    reload: heard(() => {
      // A window on its way out still hears events, also those that it sent as it closed.
      if (window.pages.includes(page) && !window.leaving) window.reload(page);
    }),
  };
}

/** Only our own origin and the retailer's hosts may stand in a frame. */
function outsideAddress(address: string, hosts: readonly string[]): string | undefined {
  // An empty address would resolve to our own origin below and so be let through.
  if (!address) return undefined;
  try {
    // A relative address resolves against our own origin and passes. Any other needs https and a
    // host name that is listed exactly: a subdomain of a listed host is refused unless it is
    // listed too. The result is the full address.
    const { protocol, origin, hostname, href } = new URL(address, location.origin);
    return origin === location.origin || (protocol === "https:" && hosts.includes(hostname)) ? href : undefined;
  } catch {
    return undefined;
  }
}

/** The map's library comes with the first map. */
async function openMap(
  works: Works,
  window: AppWindow,
  page: Page,
  ...[rect, { centre, zoom, showUser }]: Parameters<PageRuntime["openMap"]>
): Promise<MapView> {
  const { drawMap } = await import("./device/map");
  // The page may have closed while the library was loading; without this check a map would be laid
  // over a page that is gone.
  if (page.gone) throw new Error("The page of this map has closed");
  const box = element("div", { className: "map" });
  window.layOver(page, box, rect);
  // Passing false means the map never brings up the question: it shows the user only if location
  // is allowed already. Permission and place are looked up at each call, so later changes count.
  const user = async () => ((await works.permitted("location", false)) ? locate(works.place) : null);
  return drawMap(box, { centre, zoom, tiles: works.host.mapTiles, user: showUser ? user : undefined });
}

function photoCalls(
  works: Works,
  window: AppWindow,
  page: Page,
): Pick<PageRuntime, "pickPhotos" | "takePhoto" | "measure" | "compress"> {
  const { dialogs, photos } = works;
  return {
    pickPhotos: (max) =>
      page.promise(async () => {
        // A refusal looks to the page like choosing nothing: an empty list here, null in
        // `takePhoto`.
        if (!(await works.permitted("album", true))) return [];
        const chosen = await choosePhotos(dialogs, "album", max);
        // Pictures are kept in the name of the window, not the page: the shell releases them when
        // that window closes, so they outlast a reload.
        return chosen.map((picture) => photos.keep(picture, window));
      }),
    takePhoto: () =>
      page.promise(async () => {
        if (!(await works.permitted("album", true))) return null;
        const [taken] = await choosePhotos(dialogs, "camera", 1);
        // `taken` is undefined when the customer chose nothing, as the list is then empty.
        return taken ? photos.keep(await toJpeg(taken, { quality: 0.5 }), window) : null;
      }),
    measure: (path) => page.promise(() => photos.measure(path)),
    compress: (path, how) => page.promise(() => photos.compress(path, how, window)),
  };
}

function placeCalls(
  works: Works,
  window: AppWindow,
  page: Page,
): Pick<PageRuntime, "mayLocate" | "locate" | "openMap"> {
  return {
    // With `asking` false this only looks at the record; a permission still open then counts as
    // no.
    mayLocate: (asking) => page.promise(() => works.permitted("location", asking)),
    locate: (seconds) =>
      page.promise(async () => ((await works.permitted("location", true)) ? locate(works.place, seconds) : null)),
    openMap: (rect, view) => page.promise(() => openMap(works, window, page, rect, view)),
  };
}

async function copy(text: string): Promise<boolean> {
  // A browser that denies the clipboard makes this give false instead of rejecting.
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
}

function notices(page: Page): PageRuntime["on"] {
  function on(what: "appear" | "disappear", then: () => void): Off;
  function on(what: "back", then: BackTaker): Off;
  function on(what: "keyboard", then: (height: number) => void): Off;
  function on(what: "address", then: (address: string) => void): Off;
  function on(
    ...listener:
      | ["appear" | "disappear", () => void]
      | ["back", BackTaker]
      | ["keyboard", KeyboardListener]
      | ["address", (address: string) => void]
  ) {
    // Name and function come as one tuple, so testing `what` also settles the type of `then`.
    // `back` and `keyboard` have their own collections in the page, since a back listener must
    // return an answer and a keyboard listener gets a plain number, not a parcel.
    const [what, then] = listener;
    if (what === "back") return page.takeBack(then);
    if (what === "keyboard") return page.watchKeyboard(then);
    if (what === "address") return page.listeners.on("notice address", (address) => then(String(address)));
    return page.listeners.on(`notice ${what}`, then);
  }

  return on;
}

export function pageRuntime(works: Works, window: AppWindow, page: Page): PageRuntime {
  const { host, queue, stack, dialogs, photos } = works;
  const heard: Heard =
    (call) =>
    (...given) => {
      // Tested at each call, as the page may keep these functions long after it has closed.
      if (!page.gone) call(...given);
    };
  // Parses with the page's own `JSON`, so that arrays and objects belong to the page and its
  // `instanceof` tests hold.
  const read = (text: string) => page.open(text);

  const ask = (request: string, parcel: Parcel) =>
    new Promise<unknown>((resolve) => {
      queue.add(async () => {
        // The answer takes a second entry in the queue. Events the host sends while it works on
        // the request were added earlier, so the page hears them before its promise settles.
        const result = pack(await host.request(request, unpack(parcel)));
        queue.add(() => resolve(page.open(result)));
      });
    });

  return {
    name: page.name,
    window: window.name,
    restarted: page.restarted,
    device: works.device(),
    // Parsed anew at each call: a page that changes the result does not change what the next call
    // gives.
    params: () => page.open(page.params),
    ...windowCalls(works, window, page, heard),

    on: notices(page),
    events: channel(page, heard, queue, "event", () => stack.pages),
    messages: channel(page, heard, queue, "message", () => window.pages),
    host: (request, payload) => page.promise(() => ask(request, pack(payload))),

    shared: store(heard, "shared", JSON.stringify, read),
    texts: store(heard, "texts", String, String),
    prefs: store(heard, "prefs", String, String),

    alert: (text, button, title) => page.promise(() => dialogs.alert(text, button, title)),
    confirm: (text, buttons, title) => page.promise(() => dialogs.confirm(text, buttons, title)),
    toast: heard(works.toast),
    http: (call: HttpCall) => page.promise(() => http(call, photos.blob, read)),

    pickList: (list) => page.promise(() => pickList(dialogs, list)),
    pickDate: (date) => page.promise(() => pickDate(dialogs, date)),
    ...photoCalls(works, window, page),
    ...placeCalls(works, window, page),
    wallets: wallets(works, page),
    copy: (text) => page.promise(() => copy(text)),
    clearCache: () => page.promise(() => Promise.resolve()),
  };
}

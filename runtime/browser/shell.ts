/** What the host app and the runtime in the browser agree on. */
import type { Device, Off, PackageConfig, Position } from "../index";

/** Where the device is: at a place, nowhere as location is switched off, or where the browser says. */
export type Whereabouts = Position | "off" | "own";

/**
 * What the customer allows, "album" for the camera too. The runtime writes the answer here when it asks, so host and
 * runtime share one record.
 */
export type Granted = Record<"location" | "album", boolean | "ask">;

/** Where a map's tiles come from, with `{z}`, `{x}` and `{y}` in the address, and whom the map names for them. */
export interface MapTiles {
  address: string;
  credit?: string;
}

export interface Host {
  /** Names of the pages that exist, as `/pages.json` lists them. */
  pages: readonly string[];
  /** What a browser can follow of the module's `/config.json`. */
  config: Pick<PackageConfig, "startPage" | "webHosts">;
  /** A page's request; what it returns, or its promise gives, is the page's result. */
  request(name: string, payload: unknown): unknown;
  /** The last window has closed: the screen is the host's again. */
  left(): void;
  /** Without them a map is a plain ground. */
  mapTiles?: MapTiles;
  /** Stands for the wallet apps: has the customer pay what `order` names, and tells whether they did. Without it all decline. */
  wallet?(name: string, order: string): Promise<boolean>;
}

export interface Shell {
  /**
   * Empties the stack; the page becomes `root`. Parameters may come as one JSON text, as Android hands them over; a
   * text that is no JSON counts as none. A page that does not exist changes nothing but for a message on the screen.
   */
  launch(page: string, params: object | string): void;
  /** Launches the package's start page. */
  launchStartPage(): void;
  /** Closes every window; the host hears `left`. */
  leave(): void;
  /** Opens a window over what is open. */
  open(page: string, params: object | string): void;
  /** Closes what lies above this window; does nothing when it is not open. */
  backTo(window: string): void;
  /** Sends an event to every open page. */
  send(event: string, value?: unknown): void;
  /** The open windows, bottom to top. */
  windows(): { name: string; page: string }[];
  back(by: "key" | "swipe"): void;
  /** A sheet of the host takes the way back first: newest first, until one returns true. */
  onBack(take: () => boolean): Off;
  /** Sets what pages see of the device; the open windows load afresh if the device itself differs. */
  profile(device: Device, place: Whereabouts, granted: Granted): void;
}

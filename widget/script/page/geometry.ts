/** Where a window's header ends and its frame begins. */
import type { Device, Rect } from "../../../runtime";

/** How far the header reaches into the status bar: on iOS it holds a band of 20 for it, on Android none. */
export const headerH = ({ system, top }: Pick<Device, "system" | "top">) => (system === "android" ? -top : -20);

interface Geometry {
  /** From the screen's upper edge to the header's lower one. */
  header: number;
  frame: Rect;
}

/** `whole`: without a header, the frame fills the screen. */
export function geometry(device: Device, whole = false): Geometry {
  const { system, top, width, height } = device;
  const filler = top + headerH(device);
  const header = whole ? 0 : filler + (system === "android" ? 44 : 64);
  return { header, frame: { x: 0, y: header, width, height: height - header } };
}

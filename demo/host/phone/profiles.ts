import type { Device } from "../../../runtime";

const appVersion = "1.0.0";

/** Phones that can stand beside the panel; the first one does at the start. */
export const profiles: readonly [Device, ...Device[]] = [
  { system: "ios", appVersion, width: 375, height: 812, ratio: 3, top: 44, bottom: 34 },
  { system: "ios", appVersion, width: 375, height: 667, ratio: 2, top: 20, bottom: 0 },
  { system: "ios", appVersion, width: 414, height: 896, ratio: 2, top: 44, bottom: 34 },
  { system: "android", appVersion, width: 360, height: 780, ratio: 3, top: 24, bottom: 0 },
];

export const profileName = ({ system, width, height }: Device): string =>
  `${system === "ios" ? "iOS" : "Android"} ${width} × ${height}`;

/** The device that this browser itself runs on, for a module that fills the screen. */
export function ownDevice(system: Device["system"] = /Android/.test(navigator.userAgent) ? "android" : "ios"): Device {
  return {
    system,
    appVersion,
    width: window.innerWidth,
    height: window.innerHeight,
    ratio: window.devicePixelRatio,
    top: system === "ios" ? 20 : 0,
    bottom: 0,
  };
}

/** Where the device is, or why nobody knows. */
import type { Position } from "../../../runtime";
import { app } from "../../script/app";
import { permitted } from "../../script/host";

/** `off`: switched off, or no fix to be had; `late`: none in time. */
export type NoPlace = "refused" | "off" | "late";

interface Locating {
  /** What Android's host is asked first: leave to use the location, or to have it switched on. */
  ask?: "location" | "gps";
  /** So long the device may take. */
  seconds?: number;
}

function within<T>(seconds: number, answer: Promise<T>): Promise<T | "late"> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve("late"), seconds * 1000);
    answer.then(resolve).finally(() => clearTimeout(timer));
  });
}

/** A question for leave lies before the customer and has all the time it needs; all else ends after `seconds`. */
export async function devicePlace({ ask, seconds = 10 }: Locating = {}): Promise<Position | NoPlace> {
  if (ask === "location" && !(await permitted("location"))) return "refused";
  if (ask === "gps") {
    const switchedOn = await within(seconds, permitted("gps"));
    if (switchedOn !== true) return switchedOn || "off";
  }
  if (!(await app.mayLocate(true))) return "refused";
  return (await within(seconds, app.locate())) ?? "off";
}

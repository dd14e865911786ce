import { app } from "../../script/app";

/** Closes a window of the stores. Its own map goes with it; others around the module close theirs on this event. */
export function leaveMap(): void {
  app.events.send("closeAmap");
  app.close();
}

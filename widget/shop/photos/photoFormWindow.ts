import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";

/** The window of a form with photos. It closes on `closePhotoBrowser`, whoever sends it: also a record above it does. */
export function photoFormWindow(title: string): void {
  app.events.on("closePhotoBrowser", () => app.close());
  windowPage({
    title,
    personal: true,
    // An open photo has taken the key before it comes here.
    back: (by) => (by === "key" ? app.events.send("closePhotoBrowser") : app.close()),
  });
}

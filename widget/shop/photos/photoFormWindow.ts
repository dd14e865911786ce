import { app } from "../../script/app";
import { goBack } from "../../script/page/wayBack";
import { windowPage } from "../../script/page/windowPage";

/** The window of a form with photos. It closes on `closePhotoBrowser`, whoever sends it: also a record above it does. */
export function photoFormWindow(title: string): void {
  app.events.on("closePhotoBrowser", () => goBack(() => app.close()));
  windowPage({
    title,
    personal: true,
    // An open photo has taken the key before it comes here.
    back: (by) => (by === "key" ? app.events.send("closePhotoBrowser") : app.close()),
  });
}

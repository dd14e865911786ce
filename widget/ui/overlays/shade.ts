import { app } from "../../script/app";

let dimmed = 0;

// A page that was loaded afresh while it was dimmed left its window dark. Other frames keep their shade.
app.messages.send("hideWinShade", app.name);

/** Dims the window's header along with a page that something lies over; gives the end of it. */
export function shade(): () => void {
  if (dimmed++ === 0) app.messages.send("showWinShade", app.name);
  return () => {
    if (--dimmed === 0) app.messages.send("hideWinShade", app.name);
  };
}

/** A page with fields: while the keyboard is open the bars at the bottom give way, and the field stays in view. */
import { app } from "../app";

app.on("keyboard", (height) => {
  document.documentElement.toggleAttribute("data-keyboard", height > 0);
  const field = document.activeElement;
  if (!(field instanceof HTMLElement) || field === document.body) return;
  if (height > 0) field.scrollIntoView({ block: "center" });
  else if (app.device.system === "android") field.blur();
});

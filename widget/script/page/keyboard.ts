/** A page with fields: while the keyboard is open the bars at the bottom give way, and the field stays in view. */
import { app } from "../app";

app.on("keyboard", (height) => {
  document.documentElement.toggleAttribute("data-keyboard", height > 0);
  const field = document.activeElement;
  if (height > 0 && field && field !== document.body) field.scrollIntoView({ block: "center" });
});

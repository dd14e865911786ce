import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";

interface Bank {
  title: string;
  /** The name under which the payment page opens the window. */
  window: string;
  frame: string;
  /** Has the payment page beneath ask how the payment ended. */
  event: "unionPayBack" | "cmbPayBack";
  /** The page with the bank's form. */
  markup: string | undefined;
}

/** A bank's own pages. The window stays when they end: the payment page beneath closes it once the money is in. */
export function bankWindow({ title, window, frame, event, markup = "" }: Bank): void {
  // Launched by a link, it would show a stranger's form under the bank's name.
  if (app.window !== window) return void app.close();

  const off = app.on("address", (address) => {
    if (!address.includes("payment_result")) return;
    off();
    app.events.send(event);
    app.closeFrame(frame);
  });

  windowPage({
    title,
    personal: true,
    report: false,
    frame: { name: frame, markup },
    back() {
      app.events.send(event);
      app.close();
    },
  });
}

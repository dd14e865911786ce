import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";

interface Bank {
  title: string;
  frame: string;
  /** Has the payment page beneath ask how the payment ended. */
  event: "unionPayBack" | "cmbPayBack";
  /** The page with the bank's form. */
  markup: string | undefined;
}

/** A bank's own pages. The window stays when they end: the payment page beneath closes it once the money is in. */
export function bankWindow({ title, frame, event, markup = "" }: Bank): void {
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
    back(by) {
      app.events.send(event);
      // The system's own way back must lead out even when the back end doesn't answer.
      if (by !== "arrow") app.close();
    },
  });
}

/** The window of a record. The form that it was filed in may lie beneath, and has nothing more to say. */
import { app } from "../../../script/app";
import { windowPage } from "../../../script/windowPage";

interface RecordWindow {
  title: string;
  report: string;
  form: "after_sales_win" | "apply_for_refund_win";
  /** Before the back key closes it. */
  onKey?: () => void;
}

export function recordWindow({ title, report, form, onKey }: RecordWindow): void {
  windowPage({
    title,
    report,
    back(by) {
      if (by === "key") onKey?.();
      app.close(form);
      app.close();
    },
  });
}

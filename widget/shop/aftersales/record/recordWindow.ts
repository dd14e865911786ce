/** The window of a record. */
import { windowPage } from "../../../script/page/windowPage";
import { type FormWindow, leaveRecord } from "./leaveRecord";

interface RecordWindow {
  title: string;
  report: string;
  form: FormWindow;
  /** Before the back key closes it. */
  onKey?: () => void;
}

export function recordWindow({ title, report, form, onKey }: RecordWindow): void {
  windowPage({
    title,
    personal: true,
    report,
    back(by) {
      if (by === "key") onKey?.();
      leaveRecord(form);
    },
  });
}

import { app } from "../../../script/app";

export type FormWindow = "after_sales_win" | "apply_for_refund_win";

/** The form that a record was filed in may lie beneath it, and has nothing more to say. */
export function leaveRecord(form: FormWindow): void {
  app.close(form);
  app.close();
}

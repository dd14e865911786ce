import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";

/** The window of a member card. Its visit ends for analytics by the way back alone. */
export function cardWindow(title: string, pageName: string): void {
  windowPage({
    title,
    report: { start: pageName },
    back() {
      app.host("TdPageEnd", { pageName });
      app.close();
    },
  });
}

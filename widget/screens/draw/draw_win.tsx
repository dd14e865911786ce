import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";

/** A prize draw, which lives on a page of its own outside the module. */
windowPage({
  title: "抽奖",
  personal: true,
  report: false,
  frame: { name: "draw_frm", address: app.params("draw_win").drawUrl },
});

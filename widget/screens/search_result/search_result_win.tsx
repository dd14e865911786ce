/*
 * Titles the window with the keyword after a colon, or plainly when there is none.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/fixed/search";

const { keyword = "" } = app.params("search_result_win");

windowPage({ title: keyword ? `${t.title}: ${keyword}` : t.title, report: false });

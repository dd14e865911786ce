import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/search";
import { windowPage } from "../../script/windowPage";

const { keyword = "" } = app.params("search_result_win");

windowPage({ title: keyword ? `${t.title}: ${keyword}` : t.title, report: false });

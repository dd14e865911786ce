import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/search";
import { windowPage } from "../../script/windowPage";

const { keyword = "" } = app.params("search_result_win");

windowPage({ title: `${t.title} ${keyword}`.trim(), report: false });

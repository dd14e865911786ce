import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { windowPage } from "../../script/windowPage";

const fromHost = app.params("list_of_goods_win").ecid !== undefined;

windowPage({ title: t.title, ...(fromHost && { start: "full" }) });

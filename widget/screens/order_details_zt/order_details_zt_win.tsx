/*
 * Sets up the personal window for store pick-up, numbered when `sort` gives a number.
 */
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_details_zt";

const { sort } = app.params("order_details_zt_win");

// A missing, zero or non-numeric `sort` gives the plain title.
windowPage({ title: Number(sort) ? `${t.title_f}${sort}${t.title_e}` : t.title, report: t.title, personal: true });

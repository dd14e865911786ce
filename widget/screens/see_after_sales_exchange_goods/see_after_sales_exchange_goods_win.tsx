/*
 * Hands the shared record window its title, report name and form.
 */
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { recordWindow } from "../../shop/aftersales/record/recordWindow";

recordWindow({ title: t.title, report: t.title, form: "after_sales_win" });

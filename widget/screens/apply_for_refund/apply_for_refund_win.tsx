/*
 * Starts the window page of the refund application, titled and marked personal.
 */
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/apply_for_refund";

windowPage({ title: t.title, personal: true });

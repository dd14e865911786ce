import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { windowPage } from "../../script/windowPage";

windowPage({ title: t.payment_success, back: () => app.host("goRoot") });

/*
 * Hands the markup the window was opened with to `bankWindow`, with its title and event name.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/payment";
import { bankWindow } from "../../shop/payment/bankWindow";

const { retHtml } = app.params("cmb_payment_win");

bankWindow({ title: t.cmb_payment, window: "cmb_payment", frame: "cmb_payment", event: "cmbPayBack", markup: retHtml });

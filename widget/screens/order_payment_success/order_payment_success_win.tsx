import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_payment_success";
import { goRoot } from "../../shop/payment/openOrders";

const { isfromMyorder } = app.params("order_payment_success_win");

windowPage({
  title: t.payment_success,
  personal: true,
  // Who paid from the order list goes back to it.
  back: () => (isfromMyorder === "1" ? app.host("isfromMyorder") : goRoot()),
});

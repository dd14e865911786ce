import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/order_payment";
import { forgetOrderList } from "../../shop/payment/openOrders";

windowPage({
  title: t.title,
  personal: true,
  report: false,
  // The confirmation beneath is done with: back to where the purchase began.
  back() {
    const source = app.shared.get("winSource") || "root";
    if (source === "root") forgetOrderList();
    app.backTo(source);
  },
});

import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/my_order_form";

const { isOderRoot, isFromSettlement } = app.params("my_order_form_win");

windowPage({
  title: t.my_order_form,
  start: "confirmSignIn",
  back() {
    app.shared.remove("OrderListRoot");
    // Beneath lies a checkout that is done with.
    if (isFromSettlement) app.host("goRoot");
    else app.close();
  },
});

if (isFromSettlement && !app.restarted) app.alert(fixed.pay_each_order, fixed.proceed, fixed.reminder);

// The payment results find their way back here by this flag. On Android only an opener that says so changes it; a host
// that launches the list as its first window may not say so.
if (isOderRoot === "Y" || app.window === "root") app.shared.set("OrderListRoot", "YES");
else if (isOderRoot === "N" || app.device.system === "ios") app.shared.set("OrderListRoot", "NO");

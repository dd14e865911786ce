/** A pre-sale order whose deposit is paid: what is left of its price is paid in a checkout of its own. */
import type { TempOrderIdGroup } from "../../records/checkout";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { submitForm } from "../../script/submitForm";
import { t as requests } from "../../script/texts/fixed/requests";
import type { Order } from "../../shop/orders/order";

/** From when on a balance can be paid, only the back end knows: it refuses until then, and says so. */
export function payBalance({ orderId }: Order): void {
  const body = { orderInfos: [{ presaleOrderNo: orderId }], saleChannel: "APP" };
  submitForm({
    send: () => newDataRequest<TempOrderIdGroup>(api.createTempOrdersRestPayment, { body }),
    done({ resp }) {
      if (!resp.some((group) => group?.tempIds?.length)) return app.toast(requests.request_error);
      app.shared.set("winSource", "my_order_form_win");
      app.open("settlement_stage2_win", { resp, source: "4" });
    },
  });
}

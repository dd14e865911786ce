/** An order that is delivered: where it goes, and how far its parcels have come. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import { siteData } from "../../script/backend/siteData";
import { t } from "../../script/texts/ru_RU/my_order_details_express";
import { loadOrder } from "../../shop/orders/details/facts";
import { OrderDetails } from "../../shop/orders/details/OrderDetails";
import { reading } from "../../ui/loading/reading";
import { readCarriers } from "./carrier";
import { DeliveryFacts } from "./DeliveryFacts";
import { Parcels } from "./Parcels";

/**
 * False until the switches arrive, so orders read as going to the door by default.
 */
const pickPoints = signal(false);

const details = reading(async () => {
  const { orderNum } = app.params("my_order_details_express_win");
  // Both requests run side by side, and the page waits for the slower one.
  const [switches, order] = await Promise.all([siteData.switchesWithoutToken(), loadOrder(orderNum)]);
  // Set before the order is returned, so the facts are first drawn with the right value. Missing
  // switches count as off.
  pickPoints.value = switches?.pickUpPointSwitch === "Y";
  // Not awaited, as the order can be shown without it: carrier names and links fill in when the
  // configuration comes.
  if (order) readCarriers();
  return order;
});

render(
  <OrderDetails kind="delivery" from={details} t={t}>
    {(order) => (
      <>
        <DeliveryFacts order={order} pickPoints={pickPoints.value} />
        <Parcels order={order} />
      </>
    )}
  </OrderDetails>,
  document.body,
);

/*
 * Starts the checkout and draws it. Carrier names, orders and addresses are requested without
 * waiting, and the listeners for the orders' own pages are set up before the first drawing. The
 * cards and the total come from signals, so later answers redraw the page by themselves.
 */
import { render } from "preact";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/settlement";
import { loadCarrierNames } from "../../shop/checkout/carriers/carrierNames";
import { totalAccount } from "../../shop/checkout/placing/formalOrder";
import { CheckoutPage } from "../../shop/checkout/several/CheckoutPage";
import { Card } from "./Card";
import { cards, loadAddresses, orders, readOrders, stored } from "./checkoutState";
import { hearOrderPages } from "./orderPages";
import { place } from "./place";
import "./settlement.css";

function Checkout() {
  // Sums the same filtered orders that get cards and are placed.
  const toPay = formatMoney(totalAccount(orders.value));
  return (
    <CheckoutPage stored={stored} toPay={toPay} t={t} onLoad={readOrders} onPlace={place}>
      {cards.value.map((card) => (
        <Card key={card.order.tempId} card={card} />
      ))}
    </CheckoutPage>
  );
}

loadCarrierNames();
readOrders();
loadAddresses();
hearOrderPages();

render(<Checkout />, document.body);

/*
 * Draws the confirmation page of a pre-sale order, with the store and a person form for a pick-up
 * and the address section otherwise. The content comes from the `order` and `part` signals, so a
 * reading that ends after the first render still fills the page. The address book and the person
 * are set up before that render. The bar's button stores a newly ticked address first and only
 * then goes on to the person.
 */
import { render } from "preact";
import type { TempOrder, TempSubOrder } from "../../records/checkout";
import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { t as personTexts } from "../../script/texts/ru_RU/order_details_zt";
import { balanceRows, leftToPay } from "../../shop/checkout/balance/balanceAmounts";
import { ShippingTime } from "../../shop/checkout/balance/ShippingTime";
import { ConfirmationPage, type ConfirmationParts } from "../../shop/checkout/confirmation/ConfirmationPage";
import { order, stored } from "../../shop/checkout/confirmation/confirmation";
import { PickupStore } from "../../shop/checkout/confirmation/PickupStore";
import { OrderedGoods } from "../../shop/checkout/OrderedGoods";
import { confirmPerson, fields, showPerson } from "../../shop/checkout/person/collector";
import { PersonForm } from "../../shop/checkout/person/PersonForm";
import { AddressSection } from "./AddressSection";
import { confirmAddress, keepAddressBook, tickIsNew } from "./addressBook";
import { Coupons } from "./Coupons";
import { part } from "./shownOrder";

/**
 * Until `part` has an order, the address section stands here, whatever the distribution is.
 */
function Receiver() {
  const shown = part.value;
  if (!shown || order.value?.distribution !== "PICKUP") return <AddressSection />;
  return (
    <>
      <PickupStore part={shown} dated={false} />
      <PersonForm fields={fields} t={personTexts} />
    </>
  );
}

const amountsOf = ({ price }: TempSubOrder) =>
  balanceRows(price, t, { goods: { label: t.goods_tail, amount: price.restAccount }, toPay: leftToPay(price) });

function parts(held: TempOrder): ConfirmationParts {
  // `held` can be there while `part` is undefined, when none of its orders has the `orderNum`
  // asked for; goods and amounts are then empty.
  const shown = part.value;
  return {
    goods: <OrderedGoods lines={shown?.products ?? []} t={{ ...t, colour: t.color }} presale={t.presell} />,
    coupon: <Coupons order={held} />,
    amounts: shown ? amountsOf(shown) : [],
    below: shown && <ShippingTime part={shown} t={t} />,
  };
}

/** The bar's button has the same label as the list's own, so it stores a ticked address too before it leads back. */
async function confirm(): Promise<void> {
  // Without a new tick nothing is stored again. If storing fails, `confirmPerson` is not reached.
  if (!tickIsNew() || (await confirmAddress())) await confirmPerson();
}

keepAddressBook();
showPerson();
// The reading is not awaited, so the page is drawn at once.
if (!order.peek()) stored.read();

render(
  <ConfirmationPage t={t} parts={parts} done={{ text: t.confirm, onTap: confirm }} onLoad={stored.read}>
    <Receiver />
  </ConfirmationPage>,
  document.body,
);

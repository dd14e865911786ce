import type { ComponentChildren } from "preact";
import { Missing } from "../../../ui/loading/Loaded";
import { PlaceBar, type PlaceBarTexts } from "../PlaceBar";
import { placing } from "../placing/placeOrder";
import type { TempOrders } from "../tempOrders/tempOrders";
import "./swipe";
import "../checkout.css";

interface CheckoutPageProps {
  stored: TempOrders;
  /** The formatted total of all orders. */
  toPay: string;
  t: PlaceBarTexts;
  /** A card for each order, and the sections that concern all of them. */
  children: ComponentChildren;
  onLoad: () => void;
  onPlace: () => void;
}

/** The layout of a checkout, which places several orders by one tap. The bar appears only when the orders have come. */
export function CheckoutPage({ children, ...bar }: CheckoutPageProps) {
  const { orders, progress } = bar.stored;
  if (orders.value.length === 0) return <Missing progress={progress.value} onAgain={bar.onLoad} />;
  return (
    <>
      <main inert={placing.value === "done"}>{children}</main>
      <PlaceBar {...bar} />
    </>
  );
}

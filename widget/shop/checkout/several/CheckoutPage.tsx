import type { ComponentChildren } from "preact";
import { Missing } from "../../../ui/loading/Loaded";
import { PlaceBar, type PlaceBarTexts } from "../PlaceBar";
import { placing } from "../placing/placeOrder";
import type { TempOrders } from "../tempOrders/tempOrders";
import "./swipe";
import "../checkout.css";

interface CheckoutPageProps {
  stored: TempOrders;
  /** For all orders together, with its currency. */
  toPay: string;
  t: PlaceBarTexts;
  /** A card for each order, and what is asked for all of them. */
  children: ComponentChildren;
  onLoad: () => void;
  onPlace: () => void;
}

/** Several orders that are placed by one tap. Without them there is nothing to tap. */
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

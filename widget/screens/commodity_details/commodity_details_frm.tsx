/** One product: the customer sees it, chooses, and puts it into the cart. */
import { render } from "preact";
import { app } from "../../script/app";
import { ask } from "../../script/host";
import { findRegion } from "./delivery/delivery";
import { ProductPage } from "./ProductPage";
import { loadOffers, loadProduct, params } from "./product";
import { keepScan } from "./purchase/scanned";

app.shared.set("pro", params.key1 ?? "");
loadProduct();
loadOffers();
findRegion();
ask("isCarriedCart").then(({ isCarriedCart }) => {
  if (isCarriedCart === "Y") keepScan();
});

app.events.on("freshDetail", () => app.reload());
app.events.on("fromStore", () => app.reload());
// The goods go to another region once we know the customer.
app.events.on("LoginSuccess", findRegion);

render(<ProductPage />, document.body);

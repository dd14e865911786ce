/** One product: the customer sees it, chooses, and puts it into the cart. */
import { render } from "preact";
import { app } from "../../script/app";
import { ask } from "../../script/host";
import { findRegion } from "./delivery";
import { ProductPage } from "./ProductPage";
import { loadOffers, loadProduct, params } from "./product";

app.shared.set("pro", params.key1 ?? "");
loadProduct();
loadOffers();
findRegion();
ask("isCarriedCart").then(async ({ isCarriedCart }) => {
  if (isCarriedCart === "Y") (await import("./scanned")).keepScan();
});

app.events.on("freshDetail", () => app.reload());
app.events.on("fromStore", () => app.reload());
// The goods go to another region once we know the customer.
app.events.on("LoginSuccess", findRegion);

render(<ProductPage />, document.body);

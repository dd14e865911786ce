/** One product: the customer sees it, chooses, and puts it into the cart. */
import { render } from "preact";
import "../../styles/base.css";
import { app } from "../../script/app";
import { findRegion } from "./delivery";
import { ProductPage } from "./ProductPage";
import { loadOffers, loadProduct, params } from "./product";
import { followScan } from "./scanned";

app.shared.set("pro", params.key1 ?? "");
loadProduct();
loadOffers();
findRegion();
followScan();

app.events.on("freshDetail", () => app.reload());
app.events.on("fromStore", () => app.reload());
// The goods go to another region once we know the customer.
app.events.on("LoginSuccess", findRegion);

render(<ProductPage />, document.body);

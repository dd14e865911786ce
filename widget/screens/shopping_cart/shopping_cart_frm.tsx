import { render } from "preact";
import "../../styles/base.css";
import "../../styles/window.css";
import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { menuData } from "../../shop/menu/menuData";
import { CartPage } from "./CartPage";
import { load, phase } from "./cartState";
import "./shopping_cart.css";

app.events.on("freshCart", () => app.reload());
app.events.on("LoginSuccess", () => {
  load("all");
  menuData();
});

if (requireSignIn()) load("all");
else phase.value = "signedOut";

render(<CartPage />, document.body);

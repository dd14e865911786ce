import { render } from "preact";
import "../../styles/window.css";
import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { CartPage } from "./CartPage";
import { load } from "./cartRequests";
import { phase } from "./cartState";
import "./shopping_cart.css";

app.events.on("freshCart", () => app.reload());
app.events.on("LoginSuccess", () => load("all"));

if (requireSignIn()) load("all");
else phase.value = "signedOut";

render(<CartPage />, document.body);

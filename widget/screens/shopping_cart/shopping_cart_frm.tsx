import { render } from "preact";
import "../../styles/window.css";
import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { CartPage } from "./CartPage";
import { load, resume } from "./cartRequests";
import "./shopping_cart.css";

app.events.on("freshCart", () => app.reload());
app.events.on("LoginSuccess", resume);

requireSignIn();
load();

render(<CartPage />, document.body);

import { render } from "preact";
import "../../styles/window.css";
import { app } from "../../script/app";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { requireSignIn } from "../../script/session";
import { CartPage } from "./CartPage";
import { load, resume } from "./cartRequests";
import "./shopping_cart.css";

app.events.on("freshCart", () => app.reload());
onOthersChange("cart", reloadMark(load));
app.events.on("LoginSuccess", resume);

requireSignIn();
load();

render(<CartPage />, document.body);

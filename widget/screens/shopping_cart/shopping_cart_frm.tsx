/*
 * Starts the cart's page. The listeners for a fresh cart, for changes made elsewhere and for a
 * sign-in are set before the first load is asked for, and the page is drawn without waiting for
 * it.
 */
import { render } from "preact";
import "../../styles/window.css";
import { app } from "../../script/app";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { askVisitor, onSignIn } from "../../script/session";
import { leaveWithKeyboard } from "../../ui/fields/leaveField";
import { CartPage } from "./CartPage";
import { load, resume } from "./cartRequests";
import "./shopping_cart.css";

app.events.on("freshCart", () => app.reload());
onOthersChange("cart", reloadMark(load));
onSignIn(resume);
// A quantity is saved when its field is left.
leaveWithKeyboard();

askVisitor();
load();

render(<CartPage />, document.body);

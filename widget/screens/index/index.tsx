/** The module's start page, when no screen is asked for: it shows the root page over the whole window. */
import { app } from "../../script/app";
import { identifyWhenTokenChanges } from "../../script/customer/identify";
import { takeSession } from "../../script/page/startUp";

// The first window of a launch: no order list of an earlier one is open any more.
app.shared.remove("OrderListRoot");
takeSession(app.params("index"));
identifyWhenTokenChanges();
app.openFrame("test");

/** The module's start page, when no screen is asked for: it shows the root page over the whole window. */
import { app } from "../../script/app";
import { identifyCustomers } from "../../script/customer/identify";

identifyCustomers();
app.openFrame("test");

/*
 * Sets up the window with an empty title and `report` off.
 */
import { windowPage } from "../../script/windowPage";

windowPage({ title: "", report: false });

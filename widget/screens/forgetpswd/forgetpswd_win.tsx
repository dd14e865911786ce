/*
 * Sets up a window with an empty title and `report` off.
 */
import { windowPage } from "../../script/page/windowPage";

windowPage({ title: "", report: false });

import "../styles/base.css";
import { connect } from "../../runtime";
import type { AppEvents, Messages } from "./contracts/events";
import type { HostEvents } from "./contracts/hostAnswers";
import type { HostRequests } from "./contracts/hostRequests";
import type { Pages } from "./contracts/pages";
import type { PrefKeys, SharedKeys, TextKeys } from "./contracts/storage";
import { storedCustomer } from "./customer/storedCustomer";
import { dropStrayTaps } from "./doubleTap";

/** The runtime of this page, bound to the names that our screens, the host and the stores agree on. */
export const app = connect<{
  pages: Pages;
  events: AppEvents & HostEvents;
  messages: Messages;
  host: HostRequests;
  shared: SharedKeys;
  texts: TextKeys;
  prefs: PrefKeys;
}>();

const open = app.open.bind(app);
/** A window is told whose data it is given, for its page may have to start again when somebody else has signed in. */
app.open = (page, params, how) => open(page, { ...params, customer: storedCustomer(app.shared) }, how);

/** One rem is 100 of the 750 design pixels, also in a frame that is narrower than its window. */
document.documentElement.style.fontSize = `${Math.min(app.device.width, 750) / 7.5}px`;
document.documentElement.style.setProperty("--inset-bottom", `${app.device.bottom}px`);

app.on("appear", dropStrayTaps(app.shared));

// The window decides this for its frames (`customer/followCustomer.ts`); its own header stays in sight.
app.messages.on("hideContent", (hidden) => {
  document.documentElement.classList.toggle("content-hidden", hidden && !app.name.endsWith("_win"));
});

/** A picture that doesn't come leaves its quiet ground, not the browser's broken sign; the next one shows again. */
const showPicture = (visibility: "" | "hidden") => (event: Event) => {
  if (event.target instanceof HTMLImageElement) event.target.style.visibility = visibility;
};
document.addEventListener("load", showPicture(""), true);
document.addEventListener("error", showPicture("hidden"), true);

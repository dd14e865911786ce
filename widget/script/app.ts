import { connect } from "../../runtime";
import type { AppEvents, Messages } from "./events";
import type { HostEvents } from "./hostAnswers";
import type { HostRequests } from "./hostRequests";
import type { Pages } from "./pages";
import type { PrefKeys, SharedKeys, TextKeys } from "./storage";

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

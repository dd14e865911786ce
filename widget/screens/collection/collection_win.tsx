/*
 * Keeps the number of favourites in the window's title: it arrives by event, never below 0, and
 * returns to 0 for another customer.
 */
import { computed, signal } from "@preact/signals";
import { app } from "../../script/app";
import { windowPage } from "../../script/page/windowPage";
import { t } from "../../script/texts/ru_RU/collection";

const count = signal(0);
app.events.on("collectCount", ({ total }) => {
  count.value = Math.max(total, 0);
});

windowPage({
  title: computed(() => `${t.title}(${count.value})`),
  report: t.title,
  start: "readSiteData",
  onAnotherCustomer() {
    count.value = 0;
  },
});

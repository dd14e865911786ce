/** The host's side menu. iOS leaves it open beside our page; Android closes it by itself, so there it is only opened. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";

const ios = app.device.system === "ios";

export const menuOpen = signal(false);

app.events.on("hasMenuJump", () => {
  menuOpen.value = false;
});

export function newOpenMenu(): void {
  if (menuOpen.value) {
    closeMenu();
    return;
  }
  menuOpen.value = ios;
  app.host("newMenu", { isOpen: "Y" });
}

export function closeMenu(): void {
  if (!ios) return;
  menuOpen.value = false;
  app.host("newMenu", { isOpen: "N" });
}

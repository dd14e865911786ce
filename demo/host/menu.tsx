/** The app's side menu. Pages hear when it has closed, unless a page closed it. */
import { signal } from "@preact/signals";
import { present } from "./overlays";
import { home, openWindow, tell } from "./phone";
import { type Entry, SideMenu } from "./sheets/SideMenu";
import { askSignIn } from "./signIn";

/** Count on the app's cart sign. */
export const inCart = signal("0");

let shut: (() => void) | undefined;

async function openMenu(): Promise<void> {
  if (shut) return;
  let closedByPage = false;
  const choice = await present<Entry | "sign in" | "home">((close) => {
    shut = () => {
      closedByPage = true;
      close();
    };
    return <SideMenu inCart={inCart.value} onChoose={close} onClose={() => close()} />;
  });
  shut = undefined;
  if (!closedByPage) tell("hasMenuJump");
  if (choice === "sign in") askSignIn();
  else if (choice === "home") home();
  else if (choice) openWindow(choice.page, choice.params);
}

export const turnMenu = (open: boolean): unknown => (open ? openMenu() : shut?.());

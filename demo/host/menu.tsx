/** The app's side menu. Pages hear when it has closed, unless a page closed it. */
import { signal } from "@preact/signals";
import type { DueBalance } from "../panel";
import { askSignIn } from "./account/signIn";
import { offerBalances, readBalances } from "./balances";
import { present } from "./phone/overlays";
import { home, openWindow, tell } from "./phone/phone";
import { type MenuChoice, SideMenu } from "./sheets/SideMenu";

/** Count on the app's cart sign. */
export const inCart = signal("0");

/**
 * Closes the open menu on behalf of a page. It is undefined while no menu is open, and that is how
 * openMenu and turnMenu tell the two states apart.
 */
let shut: (() => void) | undefined;

async function openMenu(): Promise<void> {
  if (shut) return;
  let closedByPage = false;
  const balances = signal<DueBalance[]>([]);
  // Not awaited: the menu opens at once, and the balances reach it through the signal when they
  // come.
  readBalances().then((due) => {
    balances.value = due;
  });
  const choice = await present<MenuChoice>((close) => {
    shut = () => {
      closedByPage = true;
      close();
    };
    return <SideMenu inCart={inCart.value} balances={balances} onChoose={close} onClose={() => close()} />;
  });
  shut = undefined;
  // Both ways of closing end the wait above, so the flag, set before close, is what keeps a page
  // from being told of a closing that it asked for itself.
  if (!closedByPage) tell("hasMenuJump");
  if (choice === "sign in") askSignIn();
  else if (choice === "home") home();
  else if (choice === "balances") offerBalances(balances.value);
  else if (choice) openWindow(choice.page, choice.params);
}

export const turnMenu = (open: boolean): unknown => (open ? openMenu() : shut?.());

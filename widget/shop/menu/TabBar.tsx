import { useEffect } from "preact/hooks";
import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { closeMenu, menuOpen, newOpenMenu } from "./hostMenu";
import { Icon, type Sign } from "./icons";
import { cartSign, menuData, messagesSign } from "./menuData";
import { openMenuService } from "./openMenuService";
import "./TabBar.css";

interface TabBarProps {
  /** The screen that shows the bar; its own tab does nothing. */
  page:
    | "address_book"
    | "chargeback_list"
    | "collection"
    | "coupon"
    | "my_order_form"
    | "my_zelvan"
    | "near_storeList"
    | "order_recovery"
    | "search_result"
    | "shopping_cart"
    | "swap_order_list";
  /** Loads the counts on the cart and account tabs. */
  badges?: boolean;
}

interface TabProps {
  sign: Sign;
  text: string;
  badge?: string;
  /** The tab of the screen in view. */
  own?: boolean;
  onClick: () => void;
}

function Tab({ sign, text, badge, own, onClick }: TabProps) {
  return (
    <button type="button" aria-current={own ? "page" : undefined} onClick={own ? undefined : onClick}>
      <Icon sign={sign} />
      <span>{text}</span>
      {badge && <span class="badge">{badge}</span>}
    </button>
  );
}

function openStores(): void {
  closeMenu();
  app.open("near_storeList_win", {}, app.device.system === "ios" ? { keep: true } : {});
}

function openCart(): void {
  closeMenu();
  if (requireSignIn()) app.open("shopping_cart_win", {}, { keep: true });
}

/** Five ways through the shop, at the bottom of its main screens. */
export function TabBar({ page, badges = true }: TabBarProps) {
  useEffect(() => {
    if (badges) menuData();
  }, [badges]);

  const openAccount = () => {
    closeMenu();
    // The cart has its own way to a sign-in; the member centre it opens asks by itself.
    if (page === "shopping_cart" || requireSignIn()) app.open("my_zelvan_win", {}, { keep: true });
  };

  return (
    <nav class="tab-bar" aria-label={fixed.sections}>
      <Tab sign={menuOpen.value ? "close" : "menu"} text={t.menu} onClick={newOpenMenu} />
      <Tab
        sign="help"
        text={t.customer_service}
        onClick={() => {
          closeMenu();
          openMenuService();
        }}
      />
      <Tab sign="stores" text={t.store_entrance} own={page === "near_storeList"} onClick={openStores} />
      <Tab sign="cart" text={t.cart} badge={cartSign.value} own={page === "shopping_cart"} onClick={openCart} />
      <Tab sign="account" text={t.center} badge={messagesSign.value} own={page === "my_zelvan"} onClick={openAccount} />
    </nav>
  );
}

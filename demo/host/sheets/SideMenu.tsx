/*
 * Draws the app's menu and passes each choice to the caller as an entry or a fixed word. It opens
 * no window and doesn't close itself after a choice; both are up to `onChoose`. The rows come from
 * a fixed table, while sign-in, the cart badge and the balances row depend on the session,
 * `inCart` and the `balances` signal.
 */
import type { ReadonlySignal } from "@preact/signals";
import { pickupGuide } from "../../../widget/script/guides";
import type { DueBalance } from "../../panel";
import { session } from "../account/session";

interface Entry {
  text: string;
  page: string;
  params?: Record<string, string>;
}

/**
 * `text` also serves as the key of the drawn row, so it must be unique. `page` can't take that
 * part: `list_of_goods_win` stands here twice, with different parameters.
 */
const entries: readonly Entry[] = [
  { text: "Новинка: платье", page: "commodity_details_win", params: { key1: "M100101" } },
  { text: "Каталог", page: "list_of_goods_win", params: { category: "WOMEN", type: "2" } },
  {
    text: "Товары магазина",
    page: "list_of_goods_win",
    params: { storeId: "9001", addressId: "", showAddress: "ТЦ Киевский" },
  },
  { text: "Корзина", page: "shopping_cart_win" },
  { text: "Избранное", page: "collection_win" },
  { text: "Заказы", page: "my_order_form_win" },
  { text: "Управление заказами", page: "order_management_win" },
  { text: "Получение в магазине", page: "pick_proof_win" },
  { text: "Возвраты", page: "chargeback_list_win" },
  { text: "Купоны", page: "coupon_win" },
  { text: "Адреса", page: "address_book_win" },
  { text: "Магазины", page: "near_storeList_win" },
  { text: "Профиль", page: "my_zelvan_win" },
  { text: "Как забрать заказ", page: "guide_win", params: { type: "3", url: pickupGuide, title: "Как забрать заказ" } },
];

/**
 * An entry is an object and the other choices are strings, so a `typeof` check tells them apart.
 * Those three have no `page` in the table, and the receiver has to handle each by itself.
 */
export type MenuChoice = Entry | "sign in" | "home" | "balances";

interface SideMenuProps {
  /**
   * A count as text. The badge needs a number above 0: "3" shows it, while "0" or text that isn't
   * a number, which becomes `NaN`, doesn't.
   */
  inCart: string;
  /** They come a moment after the menu. */
  balances: ReadonlySignal<DueBalance[]>;
  /**
   * Gets the very object from `entries`, parameters included, so the receiver shouldn't change it.
   */
  onChoose: (choice: MenuChoice) => void;
  onClose: () => void;
}

/** The app's own menu; it leads to every screen that the module holds. */
export function SideMenu({ inCart, balances, onChoose, onClose }: SideMenuProps) {
  return (
    <nav class="side-menu" aria-label="Меню">
      <header>
        {session() ? (
          <p>Вы вошли в профиль</p>
        ) : (
          <button type="button" class="link" onClick={() => onChoose("sign in")}>
            Войти
          </button>
        )}
        <button type="button" class="close" aria-label="Закрыть" onClick={onClose} />
      </header>
      <button type="button" class="row" onClick={() => onChoose("home")}>
        Главная
      </button>
      {entries.map((entry) => (
        <button type="button" class="row" key={entry.text} onClick={() => onChoose(entry)}>
          {entry.text}
          {entry.page === "shopping_cart_win" && Number(inCart) > 0 && <span class="badge">{inCart}</span>}
        </button>
      ))}
      {balances.value.length > 0 && (
        <button type="button" class="row" onClick={() => onChoose("balances")}>
          Оплата остатка
          <span class="badge">{balances.value.length}</span>
        </button>
      )}
    </nav>
  );
}

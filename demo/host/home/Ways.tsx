/** The bar at the bottom of the home: the ways into the module's main screens. */
import { inCart } from "../menu";
import { launch } from "../phone/phone";
import { Sign, type SignName } from "./Sign";

/**
 * The page is also the key of its button, so it may stand here only once. The sign "cart" does
 * more than choose a picture: it is what gives that button the badge.
 */
const ways: { text: string; sign: SignName; page: string; params?: object }[] = [
  { text: "Магазины", sign: "stores", page: "near_storeList_win" },
  { text: "Избранное", sign: "heart", page: "collection_win" },
  { text: "Корзина", sign: "cart", page: "shopping_cart_win" },
  { text: "Заказы", sign: "parcel", page: "my_order_form_win", params: { isOderRoot: "Y" } },
  { text: "Профиль", sign: "account", page: "my_zelvan_win" },
];

export function Ways() {
  // The count is kept as text. "0" hides the badge, "5" shows 5 and "120" shows 99+; a text that
  // is no number becomes NaN, which is not above 0 and hides it too.
  const pieces = Number(inCart.value);
  return (
    <nav class="ways" aria-label="Разделы">
      {ways.map(({ text, sign, page, params }) => (
        <button type="button" key={page} onClick={() => launch(page, params)}>
          <Sign name={sign} />
          {text}
          {sign === "cart" && pieces > 0 && <span class="badge">{pieces > 99 ? "99+" : pieces}</span>}
        </button>
      ))}
    </nav>
  );
}

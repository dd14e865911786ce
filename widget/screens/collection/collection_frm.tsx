/** The customer's favourites: to open, to put into the cart, to remove. */
import { render } from "preact";
import { onSignIn } from "../../script/session";
import { menuData } from "../../shop/menu/menuData";
import { TabBar } from "../../shop/menu/TabBar";
import { TileShapes } from "../../shop/products/ProductTile";
import { ListEnd } from "../../ui/loading/ListEnd";
import { Chooser } from "./Chooser";
import { FavouriteRow } from "./FavouriteRow";
import { favourites } from "./favourites";
import { NoFavourites } from "./NoFavourites";
import "./collection.css";

const Rows = () => (
  <div class="tiles rows">
    {favourites.items.value.map((favourite) => (
      <FavouriteRow key={favourite.card.productCode} favourite={favourite} />
    ))}
  </div>
);

favourites.more();
// Whoever signs in here gets the counts of the tab bar with the list.
onSignIn(menuData);

render(
  <>
    <main class="goods-page favourites">
      <Rows />
      <ListEnd list={favourites} shape={<TileShapes rows />} empty={<NoFavourites />} />
    </main>
    <Chooser />
    <TabBar page="collection" />
  </>,
  document.body,
);

/*
 * Shows a sheet over the favourites while `choosing` holds a card, and nothing otherwise. The
 * summary and the chips share one `choice`, so a tap on a chip shows in the picture, the name and
 * the price. Confirming passes the SKU found to the cart.
 */
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { t } from "../../script/texts/fixed/favourites";
import { SkuSummary } from "../../shop/favourites/SkuSummary";
import { getPicUrl } from "../../shop/products/pictures";
import { SkuChips } from "../../shop/sku/SkuChips";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
import { addShopCar, choosing, closeChooser } from "./intoCart";

/** The sheet in which a favourite without a SKU gets its colour and size. */
export function Chooser() {
  if (!choosing.value) return null;
  const { card, colours, sizes, choice } = choosing.value;
  const { productCode } = card;
  // Without a SKU, confirming only asks for colour and size and leaves the sheet open.
  const sku = choice.sku.value;
  // Looked up apart from the SKU, so the picture can follow the colour before a size is chosen.
  const colour = colours.find(({ value }) => value === choice.colour.value);

  const confirm = () => (sku ? addShopCar(productCode, sku.productId) : app.toast(t.choose_color_size, { ms: 2500 }));
  const buttons = <CancelOrConfirm t={t} onCancel={closeChooser} onConfirm={confirm} />;
  // Until there is a SKU, the name is the card's and the price is blank. A price of 0 is left
  // blank as well.
  return (
    <Sheet open onClose={closeChooser} title={t.add_to_cart} foot={buttons}>
      <SkuSummary
        picture={colour ? getPicUrl(0, productCode, colour.value, 1000) : getPicUrl(1, productCode, 1000)}
        name={sku?.name || card.fullName}
        price={sku?.price ? formatMoney(sku.price) : ""}
        chosen={[colour?.name ?? "", choice.size.value]}
        t={{ chosen: t.chosen, choose: t.choose_color_size }}
      />
      <SkuChips
        choice={choice}
        colours={colours.map((chip) => ({ ...chip, picture: getPicUrl(2, productCode, chip.value) }))}
        sizes={sizes}
        t={t}
      />
    </Sheet>
  );
}

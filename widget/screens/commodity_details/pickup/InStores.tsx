/** The way to the stores' stock, past a notice that it is yesterday's. */
import { useState } from "preact/hooks";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/fixed/product";
import { CancelOrConfirm, Sheet } from "../../../ui/overlays/Sheet";
import { productCode, selection } from "../product";
import "./pickup.css";

export function InStores() {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Closes the notice before the stock window opens, so that it isn't still there on return.
  // Without a chosen SKU productId goes out as "".
  const goQueryStock = () => {
    close();
    const productId = selection.value?.choice.sku.value?.productId ?? "";
    app.open("query_stock_win", { key1: productCode, productId, fromList: "L4" });
  };
  // The pattern finds the last space of the label, the one with no further space behind it, and
  // breaks the line there: "a b c" becomes "a b", then "c".
  return (
    <>
      <button type="button" class="button second in-stores" onClick={() => setOpen(true)}>
        {t.in_stores.replace(/ (?=\S+$)/, "\n")}
      </button>
      <Sheet
        open={open}
        held
        title={t.notice}
        onClose={close}
        foot={<CancelOrConfirm t={{ cancel: t.back, confirm: t.continue }} onCancel={close} onConfirm={goQueryStock} />}
      >
        <p>{t.in_stores_notice}</p>
      </Sheet>
    </>
  );
}

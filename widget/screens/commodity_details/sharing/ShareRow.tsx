/*
 * Draws the share button, which hands the product to share by one fixed channel; the sign on it
 * depends on the device's system.
 */
import type { ProductSummary } from "../../../records/goods";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/fixed/product";
import { Sign } from "../../../ui/Sign";
import { share } from "./share";
import "./sharing.css";

export const ShareRow = ({ product }: { product: ProductSummary }) => (
  <button type="button" class="share" onClick={() => share("facebookapp", product)}>
    <Sign of={app.device.system === "ios" ? "shareUp" : "shareOn"} />
    {t.share}
  </button>
);

import { app } from "../../script/app";
import { openInHost } from "../../script/host";
import { settings } from "../../script/settings";
import { t as fixed } from "../../script/texts/fixed/product";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { PhotoViewer } from "../../ui/overlays/PhotoViewer";
import { pictureAddress } from "../products/pictures";
import "./SizeHelp.css";

interface SizeHelpProps {
  /** Path of the product's size chart, if it has one. */
  chart: string | undefined;
  onChart?: () => void;
}

function openSizeAdvice(): void {
  const webUrl = `${settings.SHOP_SERVER_H5}home/sizes?type=${app.device.system}`;
  openInHost(webUrl, "ZELVAN");
}

export function SizeChart({ chart, onChart }: SizeHelpProps) {
  if (!chart) return null;
  const open = () => {
    onChart?.();
    PhotoViewer.open([{ src: pictureAddress(chart), alt: t.sizeTable }]);
  };
  return (
    <button type="button" class="link" onClick={open}>
      {t.sizeTable}
    </button>
  );
}

/** The ways to the right size: the shop's advice, and the product's own chart. */
export const SizeHelp = (chart: SizeHelpProps) => (
  <div class="size-help">
    <button type="button" class="link" onClick={openSizeAdvice}>
      {fixed.size_advice}
    </button>
    <SizeChart {...chart} />
  </div>
);

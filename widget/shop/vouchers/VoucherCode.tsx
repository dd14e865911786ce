import { useState } from "preact/hooks";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/fixed/orders";
import { useModal } from "../../ui/overlays/modal";
import { Sign } from "../../ui/Sign";
import { type Code, isSpent } from "./voucher";
import "./vouchers.css";

interface VoucherCodeProps {
  code: Code;
  /** How much is left of the picture of a spent code. */
  faded: number;
  /** A tap shows it as wide as the screen, for the store's scanner. */
  zooms: boolean;
}

/** The QR picture of a code, as the back end has made it. */
export function VoucherCode({ code, faded, zooms }: VoucherCodeProps) {
  const [large, setLarge] = useState(false);
  const dialog = useModal(large, () => setLarge(false));
  if (!code.qrcodeStr) return null;
  const picture = <img src={`data:image/png;base64,${code.qrcodeStr}`} alt={t.qr_code} />;
  if (!zooms) {
    return (
      <div class="voucher-code" style={{ opacity: isSpent(code) ? faded : 1 }}>
        {picture}
      </div>
    );
  }
  return (
    <>
      <button type="button" class="voucher-code" onClick={() => setLarge(true)}>
        {picture}
      </button>
      <dialog ref={dialog} class="large-code" aria-label={t.qr_code}>
        {large && (
          <button type="button" aria-label={controls.close} onClick={() => setLarge(false)}>
            <Sign of="cross" />
            {picture}
          </button>
        )}
      </dialog>
    </>
  );
}

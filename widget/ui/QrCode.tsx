import { useEffect, useState } from "preact/hooks";
import { t } from "../script/texts/fixed/controls";
import "./codes.css";

/** Blank modules on every side, as the standard asks. */
const quietZone = 4;

const squares = (rows: boolean[][]) =>
  rows.flatMap((row, y) => row.map((dark, x) => (dark ? `M${x} ${y}h1v1h-1z` : ""))).join("");

/** A text as a QR code, `size` pixels wide and high. */
export function QrCode({ text, size = 200 }: { text: string; size?: number }) {
  const [rows, setRows] = useState<boolean[][]>([]);
  useEffect(() => {
    import("uqr").then(({ encode }) => setRows(encode(text, { ecc: "M", border: quietZone }).data));
  }, [text]);
  return (
    <svg
      class="qr-code"
      role="img"
      aria-label={t.qr_code}
      width={size}
      height={size}
      viewBox={`0 0 ${rows.length} ${rows.length}`}
    >
      <path d={squares(rows)} />
    </svg>
  );
}

import { useEffect, useRef } from "preact/hooks";
import { t } from "../script/texts/fixed/controls";
import "./codes.css";

/** A scanner finds the start of a code by ten blank modules beside it. */
const quietZone = 10;

/** A text as a Code 128 bar code, without the line of characters. What Code 128 can't hold stays blank. */
export function BarCode({ text }: { text: string }) {
  const picture = useRef<SVGSVGElement>(null);
  useEffect(() => {
    import("jsbarcode").then(({ default: draw }) => {
      const place = picture.current;
      if (!place) return;
      draw(place, text, {
        format: "CODE128",
        displayValue: false,
        width: 1,
        margin: quietZone,
        valid: (drawn) => drawn || place.replaceChildren(),
      });
    });
  }, [text]);
  return <svg ref={picture} class="bar-code" role="img" aria-label={t.bar_code} preserveAspectRatio="none" />;
}

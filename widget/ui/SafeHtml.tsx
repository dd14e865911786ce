import { useEffect, useRef, useState } from "preact/hooks";
import { app } from "../script/app";

/** A link leads out of the module: the host shows its page, and ours stays. Calls and mails the system takes itself. */
function follow(event: MouseEvent): void {
  // Image maps, drawings and formulas have links too.
  const link = event.target instanceof Element && event.target.closest("a, [href]");
  if (!link) return;
  const plain = link instanceof HTMLAnchorElement || link instanceof HTMLAreaElement;
  // Of a link within a link, the browser may follow the outer one.
  const alone = !link.parentElement?.closest("a, [href]");
  if (plain && alone && /^(?:tel|mailto):$/.test(link.protocol)) return;
  event.preventDefault();
  if (plain && /^https?:$/.test(link.protocol)) {
    app.host("OpenNativeWeb", { webUrl: link.href, title: link.textContent });
  }
}

/** Whatever its styles say, the markup is drawn and takes taps only inside its box; a wide table scrolls there. */
const boxed = { contain: "paint", overflow: "auto hidden" };

/** An open `dialog` would get the page's loading cover into its box, and a label's `for` presses a control of ours. */
const forbidden = { FORBID_TAGS: ["style", "form", "input", "button", "dialog"], FORBID_ATTR: ["id", "for"] };

/** Markup from outside, and the only way for it into a page. The sanitiser comes when there is some to show. */
export function SafeHtml({ html, class: name }: { html: string; class?: string }) {
  const place = useRef<HTMLDivElement>(null);
  const [clean, show] = useState("");
  useEffect(() => place.current?.addEventListener("click", follow), []);
  useEffect(() => {
    let wanted = true;
    import("dompurify").then(({ default: purify }) => {
      if (wanted) show(purify.sanitize(html, forbidden));
    });
    return () => {
      wanted = false;
    };
  }, [html]);
  return <div ref={place} class={name} style={boxed} dangerouslySetInnerHTML={{ __html: clean }} />;
}

import { useEffect, useState } from "preact/hooks";

/** Markup from outside, and the only way for it into a page. The sanitiser comes when there is some to show. */
export function SafeHtml({ html, class: name }: { html: string; class?: string }) {
  const [clean, show] = useState("");
  useEffect(() => {
    let wanted = true;
    import("dompurify").then(({ default: purify }) => {
      if (wanted)
        show(purify.sanitize(html, { FORBID_TAGS: ["style", "form", "input", "button"], FORBID_ATTR: ["id"] }));
    });
    return () => {
      wanted = false;
    };
  }, [html]);
  return <div class={name} dangerouslySetInnerHTML={{ __html: clean }} />;
}

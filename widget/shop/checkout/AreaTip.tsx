import { useEffect, useState } from "preact/hooks";
import { app } from "../../script/app";
import { siteData } from "../../script/siteData";

interface TipFile {
  section01?: { content?: string };
}

/** What the site says of where goods are delivered, as long as the app around the module names a text for it. */
export function AreaTip() {
  const [tip, show] = useState<string>();
  useEffect(() => {
    const path = app.shared.get("areaTips")?.props?.[0]?.componentsPath;
    if (path) siteData.components<TipFile>(path).then((file) => show(file?.section01?.content));
  }, []);
  return tip ? <p class="card quiet">{tip}</p> : null;
}

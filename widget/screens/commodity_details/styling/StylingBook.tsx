import { useEffect, useState } from "preact/hooks";
import { app } from "../../../script/app";
import { endpointAddress } from "../../../script/backend/address";
import * as api from "../../../script/backend/endpoints";
import { siteData } from "../../../script/backend/siteData";
import { openInHost } from "../../../script/host";
import { getLang } from "../../../script/language";
import { t } from "../../../script/texts/fixed/product";
import { type Style, stylesOf } from "./styles";
import "./styling.css";

/** The service is not the shop's: it gets no headers, and nobody misses it when it is away. */
async function getStylingBookData(article: string): Promise<Style[]> {
  // The window stores the switches from the same file, and may not have done so yet.
  await siteData.switches();
  if (app.shared.get("stylingBookSwitch") !== "Y" || !article) return [];
  const query = { lang: "ru", locale: "ru", item_code: article };
  const url = endpointAddress(api.stylingBook, { query }, { language: getLang() });
  const reply = await app.http({ url, seconds: 5 }).catch(() => undefined);
  return stylesOf(reply?.body, article);
}

function Outfit({ style: { picture, page }, name }: { style: Style; name: string }) {
  const image = <img src={picture} alt={name} loading="lazy" />;
  if (!page) return <div class="picture">{image}</div>;
  return (
    <button type="button" class="picture" onClick={() => openInHost(page, "ZELVAN")}>
      {image}
    </button>
  );
}

/** Outfits that stylists have built around the goods. */
export function StylingBook({ article }: { article: string }) {
  const [styles, setStyles] = useState<Style[]>([]);
  useEffect(() => void getStylingBookData(article).then(setStyles), [article]);
  if (styles.length === 0) return null;
  return (
    <section class="styling">
      <h2 class="heading">{t.styling_book}</h2>
      <div class="outfits">
        {styles.map((style, place) => (
          <Outfit key={place} style={style} name={`${t.outfit} ${place + 1}`} />
        ))}
      </div>
    </section>
  );
}

import { rowOf } from "../../catalogue/goods";
import type { Handler } from "../call";
import { bases } from "../route";
import { picture } from "./card";

/** The styling service has an outfit for each colour of what the models wear. It gives whole addresses. */
export const stylingBook: Handler = ({ query, headers }) => {
  const article = query.get("item_code") ?? "";
  const code = `M${article}`;
  const row = rowOf(code);
  const { origin } = new URL(headers.get("Referer") ?? `http://${headers.get("Host")}`);
  const outfits = row?.colours.map(({ no }) => ({
    styleImgUrl: `${origin}/${bases.data}${picture({ code }, `model/561/${no}`)}`,
    styleDetailSpUrl: `${origin}/${bases.styling}/looks/${article}-${no}`,
  }));
  return Response.json({ result: { styles: row?.wornWith ? { [article]: outfits } : {} } });
};

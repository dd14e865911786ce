import { filled } from "../../../script/backend/filled";
import { isWebAddress } from "../../../shop/content/links";

/** An outfit of the styling service. */
export interface Style {
  picture: string;
  /** Its page, where it has one that may be opened. */
  page: string | undefined;
}

/** The service may leave out the scheme. */
const whole = (address: string) => (address.startsWith("//") ? `https:${address}` : address);

const blank = { styleImgUrl: "", styleDetailSpUrl: "" };

/** The outfits that a reply of the service holds for an article. */
export function stylesOf(reply: unknown, article: string): Style[] {
  const styles = filled({ result: { styles: { [article]: [blank] } } }, reply).result.styles[article] ?? [];
  return styles
    .filter(({ styleImgUrl }) => styleImgUrl)
    .map(({ styleImgUrl, styleDetailSpUrl }) => ({
      picture: styleImgUrl.includes("http") ? styleImgUrl : `https:${styleImgUrl}`,
      page: isWebAddress(whole(styleDetailSpUrl)) ? whole(styleDetailSpUrl) : undefined,
    }));
}

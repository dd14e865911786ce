import traditional from "../../data/address-all_hk.json";
import simplified from "../../data/address-all_hk_cn.json";
import english from "../../data/address-all_hk_en.json";
import { app } from "../../script/app";

function packagedRegions(): { value: string; name: string }[] {
  const language = app.texts.get("language");
  if (language === "en_GB") return english;
  return language === "zh_CN" ? simplified : traditional;
}

/** Names of the regions with these codes, one after another. Addresses outside the packaged regions have none. */
export function getPCAStrWithCode(codes: string[]): string {
  const regions = packagedRegions();
  return codes.map((code) => regions.find((region) => region.value === code)?.name ?? "").join("");
}

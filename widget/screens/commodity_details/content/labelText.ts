import type { CmsMobileConfig } from "../../../records/site";
import { filled, isRecord } from "../../../script/backend/filled";
import { t } from "../../../script/texts/ru_RU/commodity_details";

/** Three labels have texts of ours; the content system names the others, its custom marks first. */
export function labelText(label: string, config: CmsMobileConfig | undefined): string {
  if (label === "concessional_rate" || label === "time_doptimal" || label === "new_product") return t[label];
  const marks = [config?.customCornerMarks, config?.cornerMark].find(
    (each) => isRecord(each) && Object.hasOwn(each, label),
  );
  return filled({ name: "" }, marks?.[label]).name;
}

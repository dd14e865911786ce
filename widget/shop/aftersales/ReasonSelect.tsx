import type { AfterSalesReason } from "../../records/aftersales";
import { t as controls } from "../../script/texts/fixed/controls";
import { Select } from "../../ui/fields/Select";
import { Retry } from "../../ui/loading/Retry";
import type { Reading } from "../../ui/loading/reading";
import { didNotCome } from "../../ui/loading/reading";

interface ReasonSelectProps {
  label: string;
  /** The first entry, which is no reason. */
  prompt: string;
  /** `reading(() => readReasons(kind, detailId))` */
  reasons: Reading<AfterSalesReason[]>;
  chosen: AfterSalesReason | undefined;
  onChoose: (reason: AfterSalesReason | undefined) => void;
}

/** Why the customer wants the money back. Reasons that did not come can be asked for again. */
export function ReasonSelect({ label, prompt, reasons, chosen, onChoose }: ReasonSelectProps) {
  const all = reasons.value.value ?? [];
  const missing = didNotCome(reasons.progress.value);
  return (
    <div>
      <Select
        label={label}
        labelled
        required
        value={chosen?.value ?? ""}
        options={[{ value: "", text: prompt }, ...all.map(({ value, meaning }) => ({ value, text: meaning }))]}
        onChange={(value) => onChoose(value ? all.find((reason) => reason.value === value) : undefined)}
      />
      {missing && <Retry onAgain={reasons.read}>{controls.not_loaded}</Retry>}
    </div>
  );
}

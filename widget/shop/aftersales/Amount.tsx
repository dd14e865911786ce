import { formatMoney } from "../../script/formats";
import { Fact } from "../../ui/Facts";

/** A sum among a record's `Facts`. One that did not come stays empty: 0.00 would be news. */
export const Amount = ({ label, of }: { label: string; of: number }) => (
  <Fact label={label}>{!Number.isNaN(of) && <b>{formatMoney(of)}</b>}</Fact>
);

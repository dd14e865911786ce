/** Where the refund of an order goes that was paid at the door, as rows of a record's `Facts`. */
import type { CashRefundDetails, RefundDetail } from "../../records/aftersales";
import { formatDate } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/returns";
import { Fact } from "../../ui/Facts";
import type { ClaimKind } from "./claimKind";

type PayeeSummaryTexts = Record<
  | "RefundMethod"
  | "bankName"
  | "bankAccount"
  | "BIC"
  | "CorrespondingAccount"
  | "Name"
  | "ContactNo"
  | "Email"
  | "Series"
  | "PassportNumber"
  | "PassportPlace"
  | "PassportDate"
  | "RsidentialAddress",
  string
>;

interface PayeeProps {
  record: Pick<RefundDetail, "payMethod" | keyof CashRefundDetails>;
  t: PayeeSummaryTexts;
}

/**
 * A refund method counts only for an order paid in cash; otherwise the empty string makes both
 * components below draw nothing.
 */
const methodOf = ({ payMethod, refundMethod }: PayeeProps["record"]) => (payMethod === "cash" ? refundMethod : "");

/**
 * The two methods named here are also the cases in `PayeeSummary`. One added in a single place
 * would show its name without details, or details without a name.
 */
export function RefundMethodRow({ record, t }: PayeeProps) {
  const method = methodOf(record);
  if (method !== "BANK_TRANSFER" && method !== "POSTAL_TRANSFER") return null;
  return <Fact label={t.RefundMethod}>{method === "BANK_TRANSFER" ? fixed.bank_transfer : fixed.postal_transfer}</Fact>;
}

/** The record of a refund names nobody for a postal transfer, and gives the passport's date with its time. */
export function PayeeSummary({ record, kind, t }: PayeeProps & { kind: ClaimKind }) {
  // `join` writes an absent part as an empty string, so a missing middle name leaves just a space
  // at the end.
  const name = <Fact label={t.Name}>{[record.lastName, record.firstName, record.middleName].join(" ")}</Fact>;
  const email = <Fact label={t.Email}>{record.email}</Fact>;
  switch (methodOf(record)) {
    case "BANK_TRANSFER":
      return (
        <>
          <Fact label={t.bankName}>{record.bank}</Fact>
          <Fact label={t.bankAccount}>
            <span class="account-number">{record.bankAccount}</span>
          </Fact>
          <Fact label={t.BIC}>{record.identificationCode}</Fact>
          <Fact label={t.CorrespondingAccount}>
            <span class="account-number">{record.correspondingAccount}</span>
          </Fact>
          {name}
          <Fact label={t.ContactNo}>{record.contactPhone}</Fact>
          {email}
        </>
      );
    // A return shows the date alone, as 05.03.2020, and the name; another kind shows 05.03.2020
    // 14:30:00 without the name. The no-break space keeps date and time on one line.
    case "POSTAL_TRANSFER":
      return (
        <>
          <Fact label={t.Series}>{record.seriesNo}</Fact>
          <Fact label={t.PassportNumber}>{record.passportNumber}</Fact>
          <Fact label={t.PassportPlace}>{record.passportPlace}</Fact>
          <Fact label={t.PassportDate}>
            {formatDate(record.passportDate, kind === "return" ? "DD.MM.YYYY" : "DD.MM.YYYY\u00a0HH:mm:ss")}
          </Fact>
          <Fact label={t.RsidentialAddress}>{record.residentialAddress}</Fact>
          {kind === "return" && name}
          {email}
        </>
      );
    // The empty string from `methodOf` ends here, as does a method not listed above, so the
    // component can stand among other rows without a condition around it.
    default:
      return null;
  }
}

/** What the records of returns and refunds have in common: the deadline, the goods, and below them what is said of it. */
import type { ComponentChildren } from "preact";
import { formatDate } from "../../../script/formats";
import { dataTrans } from "../../../script/texts/dataTrans";
import { Missing } from "../../../ui/loading/Loaded";
import type { Reading } from "../../../ui/loading/reading";
import { ClaimedLine, type ClaimedLineTexts } from "../ClaimedLine";
import type { Claim } from "./claim";
import { daysLeft } from "./offers";
import "./record.css";

interface DeadlineProps {
  label: string;
  at: number;
  pattern?: string;
  /** May name the days that are left. */
  advice?: string;
}

export function Deadline({ label, at, pattern = "DD.MM.YYYY HH:mm", advice }: DeadlineProps) {
  const days = daysLeft(at, Date.now());
  return (
    <div class="card record-deadline">
      <p>
        {label}：{formatDate(at, pattern)}
      </p>
      {advice && <p class="quiet">{dataTrans(advice, { day1: days, day2: days })}</p>}
    </div>
  );
}

interface AfterSalesRecordProps {
  record: Reading<Claim>;
  t: ClaimedLineTexts;
  deadline?: (claim: Claim) => ComponentChildren;
  children: (claim: Claim) => ComponentChildren;
}

/** It is read again only when it has changed: then nothing but the goods stays, and every form starts afresh. */
export function AfterSalesRecord({ record, t, deadline, children }: AfterSalesRecordProps) {
  const claim = record.value.value;
  const progress = record.progress.value;
  const current = progress === "ready" ? claim : undefined;
  return (
    <main class="record">
      {current && deadline?.(current)}
      {claim && <ClaimedLine line={claim} price={claim.unitPrice} paidAt={claim.payedTime} t={t} />}
      {current ? children(current) : <Missing progress={progress} onAgain={record.read} />}
    </main>
  );
}

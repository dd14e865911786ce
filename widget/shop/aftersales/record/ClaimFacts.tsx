/** The rows that the records of returns and refunds share. */
import { useMemo } from "preact/hooks";
import { formatDate } from "../../../script/formats";
import { dataTrans } from "../../../script/texts/dataTrans";
import { t as photos } from "../../../script/texts/fixed/photos";
import { Fact } from "../../../ui/Facts";
import { reading } from "../../../ui/loading/reading";
import { PhotoViewer } from "../../../ui/overlays/PhotoViewer";
import { Amount } from "../Amount";
import type { ClaimKind } from "../claimKind";
import { readReasons } from "../reasons";
import { type RefundStatusTexts, refundStatus } from "../refundStatus";
import type { Claim } from "./claim";

/**
 * The no-break space keeps date and time together on one line of a narrow row.
 */
export const dateAndTime = "DD.MM.YYYY\u00a0HH:mm:ss";

interface FilingProps {
  claim: Claim;
  t: RefundStatusTexts &
    Record<"refund_status" | "refund_num" | "apply_time" | "refused_reason" | "negotiate_reason", string>;
  /** How the time of the application is written. */
  pattern: string;
}

/** Where the application stands, what the shop said to it, and when it was filed. */
export function Filing({ claim, t, pattern }: FilingProps) {
  // `refuseRefundReason` serves two statuses: for "REFUSED" it is shown as the reason of the
  // refusal, for "BUYER_UNCONFIRMED" as the shop's proposal, which stands out. With any other
  // status the field is not shown, even if it holds text.
  return (
    <>
      <Fact label={t.refund_status}>
        <b>{refundStatus(claim.refundStatus, t)}</b>
      </Fact>
      {claim.refundStatus === "REFUSED" && <Fact label={t.refused_reason}>{claim.refuseRefundReason}</Fact>}
      {claim.refundStatus === "BUYER_UNCONFIRMED" && (
        <Fact label={t.negotiate_reason}>
          <b class="proposal">{claim.refuseRefundReason}</b>
        </Fact>
      )}
      <Fact label={t.refund_num}>{claim.refundId}</Fact>
      <Fact label={t.apply_time}>{formatDate(claim.creationTime, pattern)}</Fact>
    </>
  );
}

/** Some reasons allow a compensation: only then was the amount asked for. Without an amount there is nothing to tell. */
export function Compensation({ claim, kind, label }: { claim: Claim; kind: ClaimKind; label: string }) {
  // Kept between renders: a new reading made on each one would lose the list that had just come. A
  // record that was read again is a new `claim` object, so the reasons are then read again too.
  const reasons = useMemo(() => reading(() => readReasons(kind, claim.detailId)), [kind, claim]);
  // The claim holds its reason as the text shown, so it is matched by `meaning` and not by
  // `value`. Until the list has come, or if it did not, `asked` is undefined and the row stays
  // away.
  const asked = reasons.value.value?.some(
    ({ meaning, relatedcomp }) => meaning === claim.reason && relatedcomp === "Y",
  );
  return asked && claim.compensation > 0 ? <Amount label={label} of={claim.compensation} /> : null;
}

export function Proofs({ paths, t }: { paths: string[]; t: Record<"already_pass_cert" | "no_pass_cert", string> }) {
  // Without photos the row still appears and says that there are none.
  if (paths.length === 0) return <Fact label={t.already_pass_cert}>{t.no_pass_cert}</Fact>;
  // The viewer gets the whole set and the position to start from. That position counts from 0 and
  // the spoken label from 1: the second photo opens at 1 and is called number 2.
  const proofs = paths.map((src) => ({ src }));
  return (
    <Fact label={t.already_pass_cert}>
      <div class="proofs">
        {paths.map((src, at) => (
          <button
            key={src}
            type="button"
            class="picture"
            aria-label={dataTrans(photos.photo, { number: at + 1 })}
            onClick={() => PhotoViewer.open(proofs, at)}
          >
            <img src={src} alt="" />
          </button>
        ))}
      </div>
    </Fact>
  );
}

import { signal } from "@preact/signals";
import { app } from "../../script/app";
import { belongingsSorted } from "../../script/customer/pageOwner";
import { t } from "../../script/texts/fixed/member";
import { BarCode } from "../../ui/BarCode";
import { GreyLines } from "../../ui/loading/GreyLines";
import { memberId } from "./memberId";
import "./memberCard.css";

export const Logo = () => <p class="logo">{t.brand}</p>;

/** What a member shows at the till. */
export function MemberCode({ memberid }: { memberid: string }) {
  return (
    <figure class="member-code">
      <BarCode text={memberid} />
      <figcaption>{memberid}</figcaption>
    </figure>
  );
}

/** "" until the host has told it, nothing while it is not yet known whose session this is. */
const memberid = signal<string>();
belongingsSorted().then(async () => {
  memberid.value = app.shared.get("memberid") ?? "";
  memberid.value = await memberId();
});

/** The stored member's card on a page of its own; `twice` names the member under the card's picture too. */
export function MemberCard({ twice = false, hint }: { twice?: boolean; hint?: string }) {
  const id = memberid.value;
  if (id === undefined) {
    return (
      <main class="card member-card">
        <GreyLines widths={[100, 100]} />
      </main>
    );
  }
  const cover = twice && app.shared.get("preface");
  const standIn = app.shared.get("imgPath");
  return (
    <main class="card member-card">
      {cover ? <img src={cover} alt="" /> : <Logo />}
      {twice && id && <p>{id}</p>}
      {id ? <MemberCode memberid={id} /> : standIn && <img src={standIn} alt="" />}
      {hint && <p class="quiet">{hint}</p>}
    </main>
  );
}

/** The member centre: the card to show in a store, the ways to all that is the customer's, and the way out. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { siteData } from "../../script/backend/siteData";
import { signedIn } from "../../script/session";
import { t as controls } from "../../script/texts/fixed/controls";
import { t as fixed } from "../../script/texts/fixed/member";
import { t } from "../../script/texts/ru_RU/my_zelvan";
import { Logo, MemberCode } from "../../shop/account/MemberCard";
import { messagesSign, siteMsgListMenu } from "../../shop/menu/menuData";
import { TabBar } from "../../shop/menu/TabBar";
import { Missing } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { afterAppearing } from "./afterAppearing";
import { type Entry, goNative, groups, messages, vouchers } from "./entries";
import { membership, user } from "./member";
import { signOut } from "./signOut";
import "./my_zelvan.css";

/**
 * False until the switches say otherwise, so the voucher row is hidden at first and stays so if
 * they bring nothing.
 */
const storePickUp = signal(false);
siteData.switches("afresh").then((switches) => {
  storePickUp.value = switches?.storePickUpSwitch === "Y";
});

// Without a token the count would bring back the sign-in that the customer has just left.
afterAppearing(() => signedIn() && siteMsgListMenu());

/**
 * Its two parts come from different sources: the login from `user`, the code from `membership`,
 * which is set when the host reports "loginfoSuccess". Either may be there without the other, so a
 * failed reading of the user does not take the code away.
 */
function Card() {
  // The first `.value` is the signal of the reading, the second what it holds, which is
  // `undefined` until a user has been read.
  const login = user.value.value?.mobileNumber;
  const memberid = membership.value?.memberid;
  return (
    <>
      {user.progress.value === "failed" ? (
        <Retry onAgain={user.read}>{controls.not_loaded}</Retry>
      ) : (
        <p class="login quiet">{login && `${t.login_id}: ${login}`}</p>
      )}
      <div class="code-place">{memberid ? <MemberCode memberid={memberid} /> : <div class="no-code" />}</div>
    </>
  );
}

function Unread() {
  const count = messagesSign.value ?? "0";
  // "0" is a string and therefore truthy: the badge is drawn for it, with the class "unknown". A
  // count that has not come yet is treated the same way.
  return count ? <span class={`badge ${count === "0" ? "unknown" : ""}`}>{count}</span> : null;
}

/**
 * `Unread` is placed on the messages row alone, and only for a customer who is signed in.
 */
const Row = ({ entry }: { entry: Entry }) => (
  <li>
    <button type="button" class="row" onClick={() => goNative(entry)}>
      <span>{entry.text}</span>
      {entry === messages && signedIn() && <Unread />}
    </button>
  </li>
);

/**
 * Visitors see the same rows as members. What differs for them is the card, which gives way to
 * `Missing`, and the button for signing out, which is left out.
 */
function MemberCentre() {
  // While the user is still being read the progress is not "signedOut", so a signed-in customer
  // gets the card at once and its parts fill in later.
  const member = user.progress.value !== "signedOut" && signedIn();
  // Sent by the host together with the member id, so the note stays empty until then.
  const version = membership.value?.VersionName;
  return (
    <>
      <main>
        <h1 class="sr-only">{t.account_center}</h1>
        <section class="card member-card">
          <Logo />
          {member ? <Card /> : <Missing progress="signedOut" onAgain={user.read} />}
        </section>
        {groups.map(({ heading, entries }) => (
          <section key={heading ?? ""} class="card entries">
            {heading && <h2 class="heading">{heading}</h2>}
            <ul>
              {entries
                .filter((entry) => entry !== vouchers || storePickUp.value)
                .map((entry) => (
                  <Row key={entry.text} entry={entry} />
                ))}
            </ul>
          </section>
        ))}
        <footer>
          {member && (
            <button type="button" class="button second" onClick={signOut}>
              {fixed.sign_out}
            </button>
          )}
          <p class="note">{version !== undefined && `V ${version}`}</p>
        </footer>
      </main>
      <TabBar page="my_zelvan" />
    </>
  );
}

// Nothing is awaited before drawing: the user, the membership, the switches and the message count
// arrive later through their signals and redraw what reads them.
render(<MemberCentre />, document.body);

/** The rows of the member centre, and where each leads. */
import { app } from "../../script/app";
import { requireSignIn } from "../../script/session";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/ru_RU/my_zelvan";
import { memberId } from "../../shop/account/memberId";

export interface Entry {
  text: string;
  go: () => void;
  /** What analytics call a tap on it. */
  action?: string;
}

/** The host knows its own screens by these titles. */
const hostScreen = (title: string) => () => app.host("goMenu", { title });

/**
 * Makes a row that opens a page of the membership server in the host, under the row's own text as
 * its title. It needs both a sign-in and a member id.
 */
const membershipPage = (text: string, path: string): Entry => ({
  text,
  async go() {
    if (!requireSignIn()) return;
    // Joined without a separator, and the paths do not begin with a slash, so the setting has to
    // end with one.
    const wexoUrl = settings.SHOP_SERVER_MEMBERSHIP + path;
    // Without a member id the tap ends here and no page opens.
    if (await memberId()) app.host("goWexoUrl", { wexoTitle: text, wexoUrl });
  },
});

/**
 * A constant of its own, because `MemberCentre` recognises this row by identity to hide it. The
 * same object has to stand in `groups`; a copy would always be shown.
 */
export const vouchers: Entry = { text: t.delivery_document, go: () => app.open("pick_proof_win", {}) };
/**
 * Recognised by identity too: `Row` puts the unread count on this entry.
 */
export const messages: Entry = { text: t.message, go: hostScreen("站内信") };

/**
 * Headings serve as keys of the sections and texts as keys of the rows. So only one group can go
 * without a heading, and texts must differ within a group.
 */
export const groups: { heading?: string; entries: Entry[] }[] = [
  {
    entries: [
      { text: t.personal_center, go: hostScreen("个人信息"), action: "my profile" },
      { text: t.security_center, go: hostScreen("安全中心") },
      { text: t.address_book, go: () => app.open("address_book_win", {}), action: "address book" },
    ],
  },
  {
    heading: t.order_center,
    entries: [
      { text: t.my_order, go: () => app.open("my_order_form_win", {}), action: "order status" },
      membershipPage(t.offline_order, "ru/view/purchaserecord.php?"),
      membershipPage(t.offline_order_evaluation, "ru/view/evaluation.php?"),
      { text: t.refund_return, go: () => app.open("chargeback_list_win", {}) },
      vouchers,
      { text: t.order_recycle, go: () => app.open("order_recovery_win", {}) },
    ],
  },
  {
    heading: t.account_center,
    entries: [
      { text: t.coupon, go: () => app.open("coupon_win", {}) },
      { text: t.collection, go: () => app.open("collection_win", {}) },
      messages,
    ],
  },
];

/**
 * `go` is called first and not awaited, so the event reports the tap and not whether a screen
 * opened. A row without an `action`, such as the coupons, sends none.
 */
export function goNative({ go, action }: Entry): void {
  go();
  if (!action) return;
  // The label is this word, not the member's id.
  app.host("gaEvent", { event: "myAccount", eventCategory: "my account", eventAction: action, eventLabel: "memberid" });
}

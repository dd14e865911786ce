/** The app too offers the balances that are due, several at once, and asks the back end for their checkout. */
import type { TempOrderIdGroup } from "../../widget/records/checkout";
import { endpointAddress } from "../../widget/script/backend/address";
import * as api from "../../widget/script/backend/endpoints";
import { filled } from "../../widget/script/backend/filled";
import { readEnvelope } from "../../widget/script/backend/replyForm";
import type { Pages } from "../../widget/script/contracts/pages";
import { t } from "../../widget/script/texts/fixed/requests";
import type { DueBalance } from "../panel";
import { keepWinSource } from "./account/moduleSession";
import { session } from "./account/session";
import { readState } from "./backend";
import { present } from "./phone/overlays";
import { openWindow, openWindows } from "./phone/phone";
import { BalanceSheet } from "./sheets/BalanceSheet";

/**
 * Signed out, the member to compare with is undefined, so a balance that names its member is left
 * out.
 */
export const ownBalances = (all: readonly DueBalance[]): DueBalance[] =>
  all.filter(({ member }) => member === session()?.member);

/** Those of the signed-in customer; none while the back end doesn't say. */
export const readBalances = (): Promise<DueBalance[]> =>
  readState().then(
    ({ balances }) => ownBalances(balances),
    () => [],
  );

/**
 * All the chosen balances go out in one request, one orderInfos entry each, so they share a single
 * checkout.
 */
async function startBalance(due: readonly DueBalance[]) {
  const { ectoken = "", env } = session() ?? {};
  const reply = await fetch(endpointAddress(api.createTempOrdersRestPayment, {}, { language: "ru_RU", route: env }), {
    method: "POST",
    headers: { Authorization: `bearer${ectoken}`, "Content-Type": "application/json" },
    body: JSON.stringify({ orderInfos: due.map(({ orderId }) => ({ presaleOrderNo: orderId })), saleChannel: "APP" }),
  });
  return readEnvelope(await reply.json());
}

/** Opens the checkout of these balances. Gives back what was in the way, or "". */
export async function payBalances(due: readonly DueBalance[]): Promise<string> {
  // A failed connection and a reply that isn't JSON both become undefined here, and the line below
  // turns that into the general error text. An empty msg falls back to it too, since "" would tell
  // the caller that all went well.
  const reply = await startBalance(due).catch(() => undefined);
  if (!reply?.success) return reply?.msg || t.request_error;
  // queryStock goes along only when a single balance is paid; for several, the spread of false
  // adds no key.
  const params: Pages["settlement_stage2_win"] = {
    resp: filled<TempOrderIdGroup[]>([{ tempIds: [""] }], reply.resp),
    source: "4",
    ...(due.length === 1 && { queryStock: due.map(({ goods }) => goods) }),
  };
  // Takes the topmost window that isn't itself this checkout: with an order list beneath an open
  // checkout, the list's name is kept. It is stored before the new window opens, so that the page
  // can find it from its start.
  keepWinSource(openWindows().findLast(({ page }) => page !== "settlement_stage2_win")?.name ?? "");
  openWindow("settlement_stage2_win", params);
  return "";
}

export const offerBalances = (due: DueBalance[]): Promise<unknown> =>
  present((close) => <BalanceSheet due={due} pay={payBalances} onClose={() => close()} />);

/** What customers have asked about the product, and the question that this one is writing. */
import { signal } from "@preact/signals";
import type { QuestionRecord } from "../../../records/reviews";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { newDataRequest } from "../../../script/backend/requests";
import { oneAtATime } from "../../../script/oneAtATime";
import { requireSignIn } from "../../../script/session";
import { mapErrorCode } from "../../../script/texts/errorCode";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { pagedList } from "../../../ui/loading/pagedList";
import { productCode } from "../product";
import { pageSize } from "../tabs/MoreByTap";

/**
 * With an empty reply the pane leaves out the answer's paragraph.
 */
const blank: QuestionRecord = { purchaseAdvice: "", reply: "" };
const own = { refused: "return" } as const;

async function load(page: number) {
  const body = { page, productCode, pageSize: String(pageSize) };
  const reply = await newDataRequest(api.consult, { body, auth: false, overlay: "none", quiet: true, ...own });
  // A failed request gives undefined and not an empty page, which would look like a product
  // without questions.
  if (!reply?.success) return undefined;
  // Questions have no id, and two customers may ask the same.
  const items = filled([blank], reply.resp).map((question, place) => ({ ...question, place: `${page} ${place}` }));
  return { items, total: reply.total };
}

/**
 * The key joins page and index: the first question of page 2 is "2 0". The space keeps page 1,
 * index 11 ("1 11") apart from page 11, index 1 ("11 1").
 */
export const questions = pagedList({ size: pageSize, load, key: ({ place }) => place });

export const draft = signal("");
/** What became of the question, until the customer has read it. */
export const outcome = signal<string>();

export const sendQuestion = oneAtATime(async () => {
  if (outcome.value || !requireSignIn()) return;
  const purchaseAdvice = draft.value.trim();
  // A draft of nothing but spaces is trimmed to "" and stops here, unsent.
  if (!purchaseAdvice) return app.toast(t.Fill_in_the_content, { ms: 2500 });

  const reply = await newDataRequest(api.writeConsult, { body: { productCode, purchaseAdvice }, ...own });
  // This one refusal counts as an outcome: the draft is cleared and the dialog explains it. After
  // any other failure the draft stays, so the customer can send it again without retyping.
  const forbidden = reply?.msgCode === "COMMENT_01";
  if (!reply?.success && !forbidden) return;
  draft.value = "";
  outcome.value = forbidden ? mapErrorCode("COMMENT_01").text : t.Finish_the_consultation;
});

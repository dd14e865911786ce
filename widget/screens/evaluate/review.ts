/** When the cards of the form can be sent, and what each of them sends. */
import type { ReviewCandidate } from "../../records/orders";
import type { ReviewSubmission, Wearer } from "../../records/reviews";
import { t } from "../../script/texts/ru_RU/evaluate";

/** In the order in which they are asked for: one to five stars, then four marks from -2 to 2. */
const rows = ["score", "sizeScore", "fabricScore", "designScore", "workmanshipScore"] as const;

export type Row = (typeof rows)[number];

export interface Draft {
  /** A row that was never touched has no entry. */
  answers: Partial<Record<Row, number>>;
  comment: string;
  wearer: Wearer;
}

const unanswered = ({ answers }: Draft): Row[] => rows.filter((row) => answers[row] === undefined);

/** The others are neither checked nor sent. */
export const isRated = (draft: Draft): boolean => unanswered(draft).length < rows.length;

/** The first row that must still be answered, with the place of its card. */
export function firstGap(drafts: Draft[]): { card: number; row: Row } | undefined {
  if (!drafts.some(isRated)) return { card: 0, row: "score" };
  const gaps = drafts.flatMap((draft, card) => (isRated(draft) ? unanswered(draft).map((row) => ({ card, row })) : []));
  return gaps[0];
}

/** One card that says who wears the goods is enough. */
export const namesSex = (drafts: Draft[]): boolean =>
  drafts.some((draft) => unanswered(draft).length === 0 && draft.wearer.sex !== "");

export function submission(line: ReviewCandidate, draft: Draft, picPaths: string[]): ReviewSubmission {
  const { score, sizeScore = 0, fabricScore = 0, designScore = 0, workmanshipScore = 0 } = draft.answers;
  const { userHeight, userWeight, ageGroup, shoeSize, sex } = draft.wearer;
  return {
    orderLineId: line.detailId,
    orderId: line.orderId,
    userHeight,
    userWeight,
    comments: draft.comment || t.not_fill_comment,
    picPaths,
    skuCode: line.productId,
    score: String(score),
    sizeScore,
    fabricScore,
    designScore,
    workmanshipScore,
    ageGroup,
    shoeSize,
    sex,
    productCode: line.productCode,
  };
}

/** The product's reviews: how many there are, which of them the customer asks for, and what they think of them. */
import { computed, signal } from "@preact/signals";
import type { Flag } from "../../../records/envelope";
import type { ReviewQuery, ReviewRecord, WearerField } from "../../../records/reviews";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { newDataRequest } from "../../../script/backend/requests";
import { requireSignIn, signedIn } from "../../../script/session";
import { readUser } from "../../../shop/account/user";
import { provinces } from "../../../shop/regions/regionFiles";
import type { Region } from "../../../shop/regions/regions";
import { pagedList } from "../../../ui/loading/pagedList";
import { productCode, shownProduct } from "../product";
import { reportMoreReviews } from "../reports";
import { pageSize } from "../tabs/MoreByTap";

const open = { auth: false, overlay: "none", refused: "return" } as const;

const counted = signal<number>();
/** The product's own record tells it at once; the review service knows better. */
export const reviewCount = computed(() => counted.value ?? shownProduct.value?.summary.evaluationCount ?? 0);

export async function countReviews(): Promise<void> {
  const reply = await newDataRequest(api.evaluateCount, { path: productCode, ...open });
  if (reply?.success) counted.value = reply.total;
}

interface Filter extends Pick<ReviewQuery, "orderBy" | "score"> {
  /** One thing about the wearer; the bucket "-" is any. */
  wearer?: { field: WearerField; bucket: string };
}

const atFirst: Filter = { orderBy: "likeNum" };
export const filter = signal(atFirst);

const blank: ReviewRecord = {
  commentId: "",
  commentDate: 0,
  score: 0,
  comments: "",
  picPaths: [""],
  replaceMobileNumber: "",
  sex: "",
  ageGroup: "",
  userHeight: "",
  userWeight: "",
  shoeSize: "",
  colorAlias: "",
  sizeAlias: "",
  areaName: "",
  likeNum: 0,
  replyContent: "",
};

/** The back end marks the reviews that this reader has liked. */
let reader: ReturnType<typeof readUser> | undefined;
/** Reviews without these marks are better than none. */
const patience = 800;

async function readerId(): Promise<string> {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience));
  return (await Promise.race([reader, late]))?.userId ?? "";
}

async function load(page: number) {
  const asked = filter.value;
  const { wearer, ...rest } = asked;
  const body: ReviewQuery = {
    page,
    productCode,
    pageSize,
    userId: await readerId(),
    ...rest,
    ...(wearer && { [wearer.field]: wearer.bucket }),
  };
  const reply = await newDataRequest(api.evaluate, { body, ...open, quiet: true });
  if (!reply?.success) return undefined;
  if (asked === atFirst && page === 1 && reply.resp.length >= pageSize) reportMoreReviews("displayed");
  return { items: filled([blank], reply.resp), total: reply.total };
}

export const reviews = pagedList({
  size: pageSize,
  load,
  key: (review) => review.commentId || `${review.commentDate} ${review.comments}`,
});

/** Every change starts at the first page. */
export function refine(change: Partial<Filter>): void {
  filter.value = { ...filter.value, ...change };
  reviews.restart();
}

/** Names the reviewers' provinces, to customers who are signed in. */
export const provinceTable = signal<Region[]>([]);

export async function meetReader(): Promise<void> {
  if (!signedIn()) return;
  reader = readUser();
  provinceTable.value = (await provinces()) ?? [];
}

/** What the customer has said since the page was opened, by review. */
const said = signal<Record<string, Flag>>({});
const underWay = new Set<string>();

export function likeOf({ commentId, likeStatus, likeNum }: ReviewRecord): { liked: boolean; count: number } {
  const likedBefore = likeStatus !== "N";
  const liked = (said.value[commentId] ?? likeStatus) !== "N";
  return { liked, count: likeNum + Number(liked) - Number(likedBefore) };
}

export async function likeOperate(review: ReviewRecord): Promise<void> {
  const { commentId } = review;
  if (!requireSignIn() || underWay.has(commentId)) return;
  const likeStatus = likeOf(review).liked ? "N" : "Y";
  underWay.add(commentId);
  const reply = await newDataRequest(api.likeOperate, {
    body: { commentId, likeStatus },
    refused: "return",
  });
  underWay.delete(commentId);
  if (reply?.success) said.value = { ...said.value, [commentId]: likeStatus };
}

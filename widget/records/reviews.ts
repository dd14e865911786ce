import type { Flag } from "./envelope";

/** What a reviewer tells of the one who wears the goods; "" for what stays untold. */
export interface Wearer {
  sex: string;
  ageGroup: string;
  userHeight: string;
  userWeight: string;
  shoeSize: string;
}

export interface ReviewRecord extends Wearer {
  commentId: string;
  commentDate: number;
  /** One to five stars. */
  score: number;
  comments: string;
  picPaths: string[];
  /** The reviewer's phone, masked. */
  replaceMobileNumber: string;
  colorAlias: string;
  sizeAlias: string;
  /** Despite its name, the code of a province. */
  areaName: string;
  likeNum: number;
  /** Whether the reader found it useful; absent where the reader has no say. */
  likeStatus?: Flag;
  replyContent: string;
}

/** The review of one line of an order, as the form sends it. */
export interface ReviewSubmission extends Wearer {
  orderLineId: string;
  orderId: string;
  skuCode: string;
  productCode: string;
  comments: string;
  picPaths: string[];
  /** One digit, "1" to "5". */
  score: string;
  /** Each from -2 to 2. */
  sizeScore: number;
  fabricScore: number;
  designScore: number;
  workmanshipScore: number;
}

/** What reviews can be narrowed by, one at a time. */
export type WearerField = "userHeight" | "userWeight" | "ageGroup" | "sizeNo";

/** A wearer's field holds the label of a bucket, or "-" for any. */
export interface ReviewQuery extends Partial<Record<WearerField, string>> {
  page: number;
  pageSize: number;
  productCode: string;
  userId: string;
  orderBy: "likeNum" | "commentDate";
  score?: string;
}

export interface QuestionRecord {
  purchaseAdvice: string;
  /** "" while the retailer has not answered. */
  reply: string;
}

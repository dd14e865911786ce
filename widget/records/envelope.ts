/** "Y" or "N". */
export type Flag = "Y" | "N";

/** The form of nearly every reply of the shop back end. */
export interface ReplyEnvelope<T = unknown> {
  success: boolean;
  resp: T[];
  msg: string;
  msgCode: string;
  total: number;
  /** When it was sent, by the back end's clock, where the headers of the reply say so. */
  sentAt?: number;
}

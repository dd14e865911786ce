/** Which server an operation is on; `address.ts` has their addresses. */
export type BaseKind = "gateway" | "upload" | "data" | "member" | "outside" | "styling";

export interface Endpoint<B extends BaseKind = BaseKind> {
  method: "GET" | "POST";
  base: B;
  path: string;
  /** The payment service reads the customer's token in the query, as it is stored: enciphered. */
  tokenInQuery?: true;
}

export const get = <B extends BaseKind>(base: B, path: string): Endpoint<B> => ({ method: "GET", base, path });
export const post = <B extends BaseKind>(base: B, path: string): Endpoint<B> => ({ method: "POST", base, path });
export const withToken = <B extends BaseKind>(endpoint: Endpoint<B>): Endpoint<B> => ({
  ...endpoint,
  tokenInQuery: true,
});

import type { HttpFailure } from "../../../runtime";
import { app } from "../app";
import { formatDate } from "../formats";

export type Failure = Pick<HttpFailure, "status" | "reason">;

/** Tells the host's analytics of a request that failed: never its query or its reply, for both may name customers. */
export function reportFailure(address: string, { status, reason }: Failure): void {
  app.host("TdEvent", {
    eventId: "400000",
    eventLabel: "接口报错",
    parames: {
      url: address.replace(/\?.*/s, ""),
      error: JSON.stringify({ status, reason }),
      timestamp: formatDate(Date.now(), "YYYY/MM/DD HH:mm:ss"),
    },
  });
}

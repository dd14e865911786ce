import type { HttpFailure } from "../../runtime";
import { app } from "./app";
import { formatDate } from "./formats";

/** Tells the host's analytics of a request that failed; an address goes without its query, which may name customers. */
export function reportFailure(address: string, failure: HttpFailure): void {
  app.host("TdEvent", {
    eventId: "400000",
    eventLabel: "接口报错",
    parames: {
      url: address.replace(/\?.*/s, ""),
      error: JSON.stringify(failure),
      timestamp: formatDate(Date.now(), "YYYY/MM/DD HH:mm:ss"),
    },
  });
}

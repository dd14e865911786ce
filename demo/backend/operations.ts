/** The operations of the module's own endpoint table, by the names that handlers bear. */
import type { Endpoint } from "../../widget/script/backend/endpoint";
import * as endpoints from "../../widget/script/backend/endpoints";

export type EndpointKey = keyof typeof endpoints;
export const operations: Record<EndpointKey, Endpoint> = endpoints;

/** The operations of the module's own endpoint table, by the names that handlers bear. */
import type { Endpoint } from "../../widget/script/endpoint";
import * as endpoints from "../../widget/script/endpoints";

export type EndpointKey = keyof typeof endpoints;
export const operations: Record<EndpointKey, Endpoint> = endpoints;

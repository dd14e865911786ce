/** What the host app asks of the back end under `/demo/`, beside the module: GET `state`, POST everything else. */
import type { StockQueryItem } from "../widget/records/checkout";
import type { Outages } from "./backend/world";

export interface PanelState {
  customers: { phone: string; name: string; member: string }[];
  /** Codes sent by SMS, the newest first. */
  codes: { phone: string; code: string }[];
  /** Placed orders and after-sales records, the newest first, with the back-office steps open to them now. */
  orders: PanelOrder[];
  records: PanelRecord[];
  refundable: RefundableLine[];
  balances: DueBalance[];
  switches: Record<string, string>;
  outages: Outages;
}

export interface PanelRecord {
  id: string;
  /** Phone of the customer. */
  customer: string;
  status: string;
  about?: string;
  /** What the customer has to do before the back office can go on. */
  waitsFor?: string | undefined;
  steps: string[];
}

/** A line whose price or deposit can be had back before shipment. No order screen leads to those two forms. */
export interface RefundableLine {
  /** Phone of the customer. */
  customer: string;
  name: string;
  deposit: boolean;
  orderId: string;
  detailId: string;
  productId: string;
}

/** A pre-sale order whose deposit is paid and whose balance can be paid now. */
export interface DueBalance {
  /** The customer's id with the member service. */
  member: string;
  orderId: string;
  name: string;
  /** Roubles, before delivery and coupon. */
  rest: number;
  goods: StockQueryItem;
}

export interface PanelOrder extends PanelRecord {
  /** Roubles to pay now; 0 when nothing is due. */
  due: number;
  payByAt?: number;
}

/** Request → what it sends and what comes back. */
export interface PanelRequests {
  token: { sends: { phone: string }; gives: { ectoken: string; env: string; member: string } };
  /** The codes that are on their way to the phone, each once. */
  sms: { sends: Record<string, never>; gives: string[] };
  pay: { sends: { orderIds: string[]; paid: boolean }; gives: unknown };
  step: { sends: { id: string; step: string }; gives: unknown };
  change: { sends: { what: string; id: string; to: unknown }; gives: unknown };
  age: { sends: { ms: number }; gives: unknown };
  reset: { sends: Record<string, never>; gives: unknown };
}

/** A pick-up voucher as its screens work with it: read once, with nothing missing. */
import type { PickupCodeStatus } from "../../records/orders";
import { filled } from "../../script/backend/filled";

/** A status that did not come is "". */
const blankCode: { msgCode: string; status: PickupCodeStatus | ""; qrcodeStr: string; opration: string } = {
  msgCode: "",
  status: "",
  qrcodeStr: "",
  opration: "",
};

const blankVoucher = {
  pickupId: "",
  orderId: "",
  code: blankCode,
  codes: [blankCode],
  startDate: 0,
  expiredDate: 0,
  notice: "",
  visible: "",
  longitude: "",
  latitude: "",
  receivingInfo: {
    code: "",
    storeName: "",
    name: "",
    userPhone: "",
    notice: "",
    businessTime: "",
    storePhone: "",
    city: "",
    address: "",
  },
};

export type Code = typeof blankCode;
export type Voucher = typeof blankVoucher;

export const readVoucher = (sent: unknown): Voucher => filled(blankVoucher, sent);

/** Nothing is handed out for it any more. */
export const isSpent = ({ status }: Code): boolean =>
  status === "PICKED" || status === "EXPIRED" || status === "INVALID";

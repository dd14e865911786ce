/** Who receives an order, as its card says it. */
import type { TempSubOrder } from "../../../records/checkout";
import { fullName } from "../../addresses/addressLine";

interface Receiver {
  name: string;
  phone: string;
}

/** A number that was stored with its dialling code doesn't get it again. */
function dialled(code: string | undefined, number: string | undefined): string {
  return code && number && !number.startsWith("+") ? `${code}-${number}` : (number ?? "");
}

/** Who collects the order; nothing unless it has both a name and a phone. */
export function collectorOf({ userName, userPhone, address }: TempSubOrder): Receiver | undefined {
  return userName.trim() && userPhone ? { name: userName, phone: dialled(address.nationalCode, userPhone) } : undefined;
}

export const hasAddress = ({ address }: TempSubOrder): boolean => address.address !== undefined;
export const goesToPoint = ({ shipType }: TempSubOrder): boolean => shipType === "SHIP_TO_POINT";

/** A pick-up point hands an order only to a recipient with name and phone. */
export const lacksPointRecipient = (part: TempSubOrder): boolean => goesToPoint(part) && !collectorOf(part);

/** Who receives a courier order; nothing while it has no address. */
export function recipientOf(part: TempSubOrder): Receiver | undefined {
  if (!hasAddress(part)) return undefined;
  if (goesToPoint(part)) return { name: part.userName, phone: part.userPhone };
  const { address } = part;
  return {
    name: address.name || fullName(address),
    phone: address.userPhone || dialled(address.nationalCode, address.fixPhone),
  };
}

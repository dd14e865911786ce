/** Where the page says that something lacks. */
import { computed, signal } from "@preact/signals";
import { checkPerson } from "../../shop/checkout/person/person";
import { carrier, payMethod, prepaidOnly } from "./delivery";
import { firstGap } from "./gaps";
import { openGift } from "./giftChoice";
import { atPoint, home, pointMissing, tickOpen } from "./homeAddress";
import { pointsOffered } from "./point/pointChoice";
import { recipientFields } from "./point/recipient";

function targetLacks() {
  if (atPoint.value) return pointsOffered && checkPerson(recipientFields.typed.value) ? "recipient" : undefined;
  if (pointMissing.value) return "point";
  return home.value ? undefined : "address";
}

/** What lacks now. */
export const gap = computed(() =>
  firstGap({
    tickOpen: tickOpen.value,
    lacks: targetLacks(),
    missingGift: openGift.value,
    hasPayment: payMethod.value === "online" || !(prepaidOnly.value || atPoint.value),
    hasCarrier: atPoint.value || carrier.value !== undefined,
  }),
);

/** Once the customer has tried to go on, each gap is also marked in its place. */
export const tried = signal(false);
export const markedGap = computed(() => (tried.value ? gap.value : undefined));

/** Places on the page that a gap leads to. */
export const places = {
  address: "address",
  payment: "payment-method",
  carrier: "carrier",
};

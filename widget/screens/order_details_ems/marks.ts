/** What keeps the order from being placed, and where the page shows that. */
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

/** The first thing that is missing now. */
export const gap = computed(() =>
  firstGap({
    tickOpen: tickOpen.value,
    lacks: targetLacks(),
    missingGift: openGift.value,
    hasPayment: payMethod.value === "online" || !(prepaidOnly.value || atPoint.value),
    hasCarrier: atPoint.value || carrier.value !== undefined,
  }),
);

/** Gaps are marked on the page only after the customer has tapped the main button. */
export const tried = signal(false);
export const markedGap = computed(() => (tried.value ? gap.value : undefined));

/** Ids of the sections to scroll to when something is missing in them. */
export const places = {
  address: "address",
  payment: "payment-method",
  carrier: "carrier",
};

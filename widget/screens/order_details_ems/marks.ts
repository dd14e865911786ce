/** Where the page says that something lacks. */
import { computed, signal } from "@preact/signals";
import { carrier, payMethod, prepaidOnly } from "./delivery";
import { firstGap } from "./gaps";
import { openGift } from "./giftChoice";
import { home, tickOpen } from "./homeAddress";

/** What lacks now. */
export const gap = computed(() =>
  firstGap({
    tickOpen: tickOpen.value,
    hasAddress: home.value !== undefined,
    missingGift: openGift.value,
    hasPayment: payMethod.value === "online" || !prepaidOnly.value,
    hasCarrier: carrier.value !== undefined,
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

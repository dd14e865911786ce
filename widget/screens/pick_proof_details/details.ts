/** The voucher, the way to its store, and a new code for another phone. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { permitted } from "../../script/host";
import { tellChange } from "../../script/page/changes";
import { signedIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t as requests } from "../../script/texts/fixed/requests";
import { t } from "../../script/texts/ru_RU/pick_proof_details";
import { withoutWayBack } from "../../script/withoutWayBack";
import { storeAreas } from "../../shop/regions/regionFiles";
import { namesOf } from "../../shop/regions/regions";
import { openStore } from "../../shop/stores/openStore";
import { readVoucher, type Voucher } from "../../shop/vouchers/voucher";
import { reading } from "../../ui/loading/reading";

const { orderId, pickupCode: pickupId } = app.params("pick_proof_details_win");

export const storeAddress = signal("");
/** As the back end last said or took it. */
export const phone = signal("");

/**
 * Without the areas the address stays as it was. The region is the parent of the city's last entry
 * in the list; for an unknown city it is undefined. Empty parts are dropped before joining, so no
 * double spaces arise.
 */
async function findStoreAddress({ city, address }: Voucher["receivingInfo"]): Promise<void> {
  const areas = await storeAreas();
  if (!areas) return;
  const region = areas.findLast(({ value }) => value === city)?.parent;
  storeAddress.value = [...namesOf(areas, [region, city]), address].filter(Boolean).join(" ");
}

/**
 * Gives undefined both when no answer comes and when the answer holds no voucher. Each successful
 * reading also sets `phone` anew from the back end.
 */
export const details = reading(async () => {
  const reply = await newDataRequest(api.queryForPickupCode, { path: [orderId, pickupId], overlay: "none" });
  if (!reply?.resp[0]) return undefined;
  const voucher = readVoucher(reply.resp[0]);
  phone.value = voucher.receivingInfo.userPhone;
  // Not awaited: the voucher can be shown at once, and the address follows through its signal.
  findStoreAddress(voucher.receivingInfo);
  return voucher;
});

/**
 * Lets the first tap through at any time. Starting from 0 would swallow a tap in the first second
 * of the page, as performance.now() is still below 1000 then.
 */
let lastTap = Number.NEGATIVE_INFINITY;

export async function openStoreDetails({ receivingInfo, longitude, latitude }: Voucher): Promise<void> {
  // After a tap at 5000 ms, one at 5400 is dropped and leaves lastTap alone; one at 6000 goes
  // through.
  if (performance.now() - lastTap < 1000) return;
  // Set before the wait for the permission, or a second tap during the question would open the
  // store twice.
  lastTap = performance.now();
  if (!(await permitted("location"))) return;
  openStore({
    storeId: receivingInfo.code,
    storeName: receivingInfo.storeName,
    longitude,
    latitude,
    androidLocation: "Y",
  });
}

/**
 * A refusal comes back as a reply whose `success` is false, so the callers below can choose their
 * own words for it.
 */
const write = { refused: "return" } as const;

/**
 * Speaks up only when refused: with its own text for a request that came too soon, otherwise with
 * the back end's message, or a general one where that is empty.
 */
async function createNewCode(userPhone: string): Promise<void> {
  const reply = await newDataRequest(api.createNewCode, { body: { orderId, pickupId, userPhone }, ...write });
  if (!reply || reply.success) return;
  app.toast(reply.msgCode === "OD_TIME_OUT" ? fixed.voucher_code_too_soon : reply.msg || requests.request_error);
}

/** The number stands even if no new code comes of it. */
export const editPickProofPhoneNum = (userPhone: string): Promise<void> =>
  withoutWayBack(async () => {
    // Told before anything is sent, so the news goes out however the request ends, even if its
    // answer is lost.
    tellChange("vouchers");
    const body = { pickupId, userPhone, nationalCode: "" };
    const changed = await newDataRequest(api.updatePickupPhone, { body, ...write });
    // A refusal ends it here: nothing was changed, so neither a new code nor another reading is
    // needed.
    if (changed?.success === false) return app.toast(t.phone_err, { place: "bottom" });
    if (changed) {
      phone.value = userPhone;
      // Awaited so that the reading below starts only after the request for a code has ended;
      // started earlier, it could still bring the old code.
      await createNewCode(userPhone);
    }
    // Also without an answer: the back end may have taken the number, or replaced the code.
    if (signedIn()) details.read();
  });

/** The voucher, the way to its store, and a new code for another phone. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { permitted } from "../../script/host";
import { submitForm } from "../../script/submitForm";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t as requests } from "../../script/texts/fixed/requests";
import { t } from "../../script/texts/ru_RU/pick_proof_details";
import { storeAreas } from "../../shop/regions/regionFiles";
import { namesOf } from "../../shop/regions/regions";
import { openStore } from "../../shop/stores/openStore";
import { readVoucher, type Voucher } from "../../shop/vouchers/voucher";
import { reading } from "../../ui/loading/reading";

const { orderId, pickupCode: pickupId } = app.params("pick_proof_details_win");

export const storeAddress = signal("");
/** As the back end last said or took it. */
export const phone = signal("");
/** The reply whose codes a new one has replaced: they must not be shown in the store any more. */
export const replaced = signal<Voucher>();

async function findStoreAddress({ city, address }: Voucher["receivingInfo"]): Promise<void> {
  const areas = await storeAreas();
  if (!areas) return;
  const region = areas.findLast(({ value }) => value === city)?.parent;
  storeAddress.value = [...namesOf(areas, [region, city]), address].filter(Boolean).join(" ");
}

export const details = reading(async () => {
  const reply = await newDataRequest(api.queryForPickupCode, { path: [orderId, pickupId], overlay: "none" });
  if (!reply?.resp[0]) return undefined;
  const voucher = readVoucher(reply.resp[0]);
  phone.value = voucher.receivingInfo.userPhone;
  findStoreAddress(voucher.receivingInfo);
  return voucher;
});

let lastTap = Number.NEGATIVE_INFINITY;

export async function openStoreDetails({ receivingInfo, longitude, latitude }: Voucher): Promise<void> {
  if (performance.now() - lastTap < 1000) return;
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

/** The number stands even if no new code comes of it. */
export function editPickProofPhoneNum(userPhone: string): void {
  const write = { refused: "return", resp: "optional" } as const;
  submitForm({
    async send() {
      const changed = await newDataRequest(api.updatePickupPhone, {
        body: { pickupId, userPhone, nationalCode: "" },
        ...write,
      });
      if (!changed) return undefined;
      if (!changed.success) return void app.toast(t.phone_err, { place: "bottom" });
      phone.value = userPhone;
      return newDataRequest(api.createNewCode, { body: { orderId, pickupId, userPhone }, ...write });
    },
    done({ success, msgCode, msg }) {
      if (success) replaced.value = details.value.value;
      else app.toast(msgCode === "OD_TIME_OUT" ? fixed.voucher_code_too_soon : msg || requests.request_error);
      return details.read();
    },
  });
}

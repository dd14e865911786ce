/** The slots that the same-day cards show. They are only shown: neither a slot nor its fee goes into an order. */
import { signal } from "@preact/signals";
import type { SpeedDeliverySettings } from "../../../records/checkout";
import { app } from "../../../script/app";
import { endpointAddress } from "../../../script/backend/address";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { readEnvelope } from "../../../script/backend/replyForm";
import { t as common } from "../../../script/texts/fixed/requests";
import { t } from "../../../script/texts/ru_RU/settlement_stage2";
import { placing } from "../../../shop/checkout/placing/placeOrder";
import { slotsAt } from "./slots";

export interface Slot {
  day: string;
  time: string;
}

const blank: SpeedDeliverySettings = {
  speedFastBaseFee: 0,
  speedFastIncreaseFee: 0,
  speedFastStockTime: 0,
  speedFastModifyReserveTime: 0,
  speedFastPayTimeOut: 0,
  speedFastArriveTimeMin: 0,
  speedFastArriveTimeMax: 0,
  speedFastInterval: 0,
};

/** Nothing until the settings have come. A card shows the `first` slot until one is `chosen` for its order. */
export const times = signal<{
  settings: SpeedDeliverySettings;
  fee: number;
  first: Slot;
  chosen: Record<string, Slot>;
}>();

export function chooseSlot(tempId: string, slot: Slot): void {
  const known = times.peek();
  times.value = known && { ...known, chosen: { ...known.chosen, [tempId]: slot } };
}

/** Not sent by `newDataRequest`: this service takes neither headers nor a language in its path. */
export async function loadSlots(): Promise<void> {
  const url = endpointAddress(api.speedFastDelvTime, {}, { route: app.shared.get("env") });
  const answer = await app.http({ url, method: "GET", headers: {}, reply: "json", seconds: 30 }).catch(giveUp);
  if (!answer) return;
  const reply = readEnvelope(answer.body);
  const settings = filled(blank, reply?.resp[0]);
  const { day, slots, fee } = slotsAt(new Date(), settings);
  if (!reply?.success || !slots[0]) return app.toast((!reply?.success && reply?.msg) || t.unknown_error);
  times.value = { settings, fee, first: { day, time: slots[0] }, chosen: {} };
}

function giveUp(): undefined {
  // The checkout closes when the times can't be had, but not once it is being placed: the way to the payment leads
  // through it.
  if (placing.peek() === "underWay" || placing.peek() === "done") return;
  app.alert(common.request_error, t.confirm);
  app.close();
}

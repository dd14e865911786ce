import type { SpeedDeliverySettings } from "../../../../widget/records/checkout";

/** When a store's own courier comes, and for how much. */
export const sameDaySettings: SpeedDeliverySettings = {
  speedFastBaseFee: 250,
  speedFastIncreaseFee: 50,
  speedFastStockTime: 1,
  speedFastModifyReserveTime: 1,
  speedFastPayTimeOut: 0.5,
  speedFastArriveTimeMin: 10,
  speedFastArriveTimeMax: 22,
  speedFastInterval: 2,
};

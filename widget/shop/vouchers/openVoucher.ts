/*
 * Opens the pick-up details window for one order; the voucher's id travels there as `pickupCode`.
 */
import { app } from "../../script/app";

export const openVoucher = ({ orderId, pickupId }: { orderId: string; pickupId: string }): void =>
  app.open("pick_proof_details_win", { orderId, pickupCode: pickupId });

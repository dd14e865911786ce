/*
 * Loads the years for the period filter of an order list and draws the filter itself. The chosen
 * period lives in a signal that the caller owns, so whoever reads it follows the choice.
 */
import type { Signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { t as fixed } from "../../script/texts/fixed/orders";
import { Select } from "../../ui/fields/Select";
import { reading } from "../../ui/loading/reading";
import { periodOptions } from "./periods";

/** The years in which the customer has ordered; `refused` is what a refusal says. */
export const orderYears = (refused: string) =>
  reading(async () => {
    // With "return" a refusal comes back as a reply, which lets the caller's own words be shown
    // below.
    const reply = await newDataRequest(api.acquireBeforeYear, { refused: "return", overlay: "none" });
    if (reply && !reply.success) app.toast(refused);
    // Empty years are dropped; a refusal or a missing reply gives undefined, not an empty list.
    return reply?.success ? filled([""], reply.resp).filter(Boolean) : undefined;
  });

interface PeriodSelectProps {
  period: Signal<string>;
  shortest: "" | "THREE_MONTH";
  years: string[];
  t: { march: string; june: string };
}

export const PeriodSelect = ({ period, shortest, years, t }: PeriodSelectProps) => (
  <Select
    label={fixed.period}
    value={period.value}
    options={periodOptions({ shortest, years, thisYear: new Date().getFullYear() }, t)}
    onChange={(chosen) => {
      period.value = chosen;
    }}
  />
);

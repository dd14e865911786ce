/** The address in one line: typed, sent to the outside service, and picked from what that suggests. */

import { signal } from "@preact/signals";
import type { AddressSuggestion } from "../../../records/addresses";
import { app } from "../../../script/app";
import { endpointAddress } from "../../../script/backend/address";
import * as api from "../../../script/backend/endpoints";
import { filled, isRecord } from "../../../script/backend/filled";
import { latest } from "../../../script/backend/requests";
import { getLang } from "../../../script/language";
import { settings } from "../../../script/settings";
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { holdWayBack } from "../../../script/withoutWayBack";
import { addressStore } from "../addressStore";
import { suggestedBody } from "./bodies";
import { suggestedFault } from "./checks";
import { type ChosenAddress, fromStored, fromSuggestion, isHouse } from "./chosenAddress";
import { closeSoon, type Form, goOnAt } from "./formState";

/** The service is asked at most once in this time, with all that was typed meanwhile. */
const requestWindow = 2000;

/** Beside the request layer: this service's failures are neither the shop's to report nor a reason to sign in. */
async function suggestions(query: string): Promise<ChosenAddress[] | "failed"> {
  const reply = await app
    .http({
      url: endpointAddress(api.suggestAddress, {}, { language: getLang() }),
      method: "POST",
      headers: {
        Accept: "application/json",
        "Content-Type": "application/json",
        Authorization: `Token ${settings.SHOP_SUGGESTIONS_TOKEN}`,
      },
      body: { query, count: 5 },
    })
    .catch(() => undefined);
  if (!isRecord(reply?.body) || !Array.isArray(reply.body.suggestions)) return "failed";
  return filled<AddressSuggestion[]>([{ value: "", data: {} }], reply.body.suggestions).map(fromSuggestion);
}

/** The manual form takes this one's place. True once it is on its way. */
async function openManualForm({ kind: { stored } }: Form): Promise<boolean> {
  if (stored) {
    const reply = await addressStore.one(stored.addressId);
    if (!reply) return false;
    app.open("edit_address_old_win", reply, { keep: true });
  } else {
    app.open("new_address_old_win", {}, { keep: true });
  }
  closeSoon();
  return true;
}

export function suggestedEntry(form: Form) {
  const chosen = signal(form.kind.stored && fromStored(form.kind.stored));
  const line = signal(chosen.peek()?.line ?? "");
  const rows = signal<ChosenAddress[]>([]);
  const busy = signal(false);
  let waiting = false;
  const newest = latest();
  let givingWay = false;

  function type(text: string): void {
    line.value = text;
    busy.value = true;
    if (waiting) return;
    waiting = true;
    setTimeout(ask, requestWindow);
  }

  async function ask(): Promise<void> {
    waiting = false;
    if (!busy.peek()) return;
    const found = await newest(suggestions(line.peek()));
    // A pick meanwhile has ended the search.
    if (!found || !busy.peek()) return;
    busy.value = waiting;
    if (found === "failed") offerManualForm();
    else rows.value = found;
  }

  function offerManualForm(): void {
    document.getElementById("line")?.blur();
    form.popup.value = {
      text: fixed.suggestions_failed,
      button: fixed.refresh,
      async act() {
        if (givingWay) return;
        givingWay = true;
        givingWay = await openManualForm(form);
      },
      dismissed() {
        line.value = "";
      },
    };
  }

  /** The open list has the screen to itself, without a way back. */
  let freeWayBack: (() => void) | undefined;
  /** What stood in the field when the customer came to it. */
  let found = "";

  function open(): void {
    found = line.peek();
    form.searching.value = "line";
    form.mended("line");
    freeWayBack ??= holdWayBack();
    if (!found.trim() || isHouse(chosen.peek())) return;
    busy.value = true;
    if (!waiting) ask();
  }

  function close(): void {
    busy.value = false;
    form.searching.value = undefined;
    rows.value = [];
    document.getElementById("line")?.blur();
    freeWayBack?.();
    freeWayBack = undefined;
  }

  /** The flat belongs to a house, so it is typed after the pick. */
  function startFlat(postcode: string, postcodeFree: boolean): void {
    form.fill({ flat: "", postcode });
    form.postcodeFree.value = postcodeFree;
  }

  function pick(row: number): void {
    const address = rows.peek()[row];
    if (!address) return;
    chosen.value = address;
    line.value = address.line;
    startFlat(address.postcode, isHouse(address) && !address.postcode);
    close();
    if (isHouse(address)) goOnAt("flat");
    else form.warn(fixed.house_not_found);
  }

  function leave(): void {
    if (!form.searching.peek()) return;
    const before = chosen.peek();
    if (line.peek() !== found) {
      chosen.value = before && { ...before, level: "" };
      startFlat("", false);
    }
    close();
    if (!isHouse(chosen.peek())) form.warn(fixed.choose_suggestion);
  }

  function complete() {
    const address = chosen.peek();
    const fault = suggestedFault(form.fields.peek(), { line: line.peek(), chosen: address }, form.kind);
    return fault ?? (address && suggestedBody(form.fields.peek(), address, form.kind));
  }

  return { line, rows, busy, type, open, pick, leave, complete };
}

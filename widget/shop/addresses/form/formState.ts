/** The state that all four address forms have: what is typed, what is wrong with it, and the gate before saving. */
import { signal } from "@preact/signals";
import type { AddressForm } from "../../../records/addresses";
import { app } from "../../../script/app";
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { withoutWayBack } from "../../../script/withoutWayBack";
import { leaveField } from "../../../ui/fields/leaveField";
import type { Fault, FieldName } from "./checks";
import { type Fields, type FormKind, startFields } from "./fields";
import { sendAddress } from "./sendAddress";

interface Popup {
  text: string;
  button: string;
  /** What the button does; without it, it only closes the pop-up. */
  act?: () => void;
  /** What closing does beside that. */
  dismissed?: () => void;
}

/** Long enough to see that all went well. */
export const closeSoon = () => setTimeout(() => app.close(), 1000);

export type Form = ReturnType<typeof formState>;

export function formState(kind: FormKind) {
  const fields = signal(startFields(kind));
  const fault = signal<Fault>();
  const popup = signal<Popup>();
  /** The postcode comes with a pick, and is typed only where that has none. */
  const postcodeFree = signal(false);
  /** The field whose suggestions have the screen to themselves. */
  const searching = signal<FieldName>();
  /** From the request until its failure, or until the window has closed. */
  const saving = signal(false);
  /** False after a wrong number, until the customer types on: a tap on Save meanwhile sends nothing. */
  let armed = true;

  function mended(at: string): void {
    armed = true;
    if (fault.peek()?.at === at) fault.value = undefined;
  }

  function fill(values: Partial<Fields>): void {
    fields.value = { ...fields.peek(), ...values };
    for (const at of Object.keys(values)) mended(at);
  }

  function warn(text: string): void {
    popup.value = { text, button: fixed.try_again };
  }

  function report(found: Fault): void {
    if (found.empties) fill({ [found.empties]: "" });
    if (found.disarms) armed = false;
    fault.value = found.shown === "popup" ? undefined : found;
    if (found.shown === "popup") warn(found.text);
    else app.toast(found.text, { place: found.shown ?? "middle" });
  }

  /** `complete` gives the body to post, or the first fault. */
  async function save(complete: () => Fault | AddressForm | undefined): Promise<void> {
    leaveField();
    if (saving.peek()) return;
    if (!armed) {
      armed = true;
      return;
    }
    const result = complete();
    if (!result) return;
    if ("at" in result) {
      report(result);
      // Not focused: leaving the field again would repeat its check, or empty it.
      document.getElementById(result.at)?.scrollIntoView({ block: "center" });
      return;
    }
    fault.value = undefined;
    saving.value = true;
    // Who left now would have the address saved, and no list would hear of it.
    const saved = await withoutWayBack(() => sendAddress(result, kind));
    if (saved) closeSoon();
    else saving.value = false;
  }

  const wrong = (at: FieldName) => (fault.value?.at === at ? fault.value.text : undefined);

  return { kind, fields, popup, postcodeFree, searching, saving, fill, mended, warn, report, wrong, save };
}

/** Leads on from a pick to the next field, once the whole form is drawn again. */
export function goOnAt(field: FieldName): void {
  queueMicrotask(() => document.getElementById(field)?.focus());
}

/** The one form behind four screens: a new address or a stored one, from suggestions or level by level. */
import { type ComponentChildren, render, type TargetedKeyboardEvent } from "preact";
import type { ShippingAddress } from "../../../records/customer";
import type { ReplyEnvelope } from "../../../records/envelope";
import { t as controls } from "../../../script/texts/fixed/controls";
import { Empty } from "../../../ui/loading/Empty";
import { MessageDialog } from "../../../ui/overlays/MessageDialog";
import { phonePrefix } from "../../checkout/person/person";
import { ContactFields } from "./ContactFields";
import type { FormKind } from "./fields";
import { type Form, formState } from "./formState";
import { manualEntry } from "./manualEntry";
import { FlatAndPostcode, LevelFields, LineField } from "./PlaceFields";
import { suggestedEntry } from "./suggestedEntry";
import "./addressForm.css";

function FormPopup({ form }: { form: Form }) {
  const popup = form.popup.value;
  if (!popup) return null;
  const close = () => {
    form.popup.value = undefined;
    popup.dismissed?.();
  };
  return (
    <MessageDialog
      text={popup.text}
      buttons={[{ text: popup.button, onClick: popup.act ?? close }]}
      onClose={close}
      cross
    />
  );
}

/** "+7" stands in the phone field from the start. */
const isUnfilled = ({ value }: HTMLInputElement) => value === "" || value === phonePrefix;

/**
 * The keyboard's "return" leads down to the next field that is still empty, and saves only where there is none. In an
 * edit all may be filled: a key that says "next" leads on there too.
 */
function leadOn(event: TargetedKeyboardEvent<HTMLFormElement>): void {
  const { key, target, currentTarget, defaultPrevented } = event;
  if (key !== "Enter" || defaultPrevented || !(target instanceof HTMLInputElement)) return;
  const fields = [...currentTarget.querySelectorAll("input")];
  // Few have a landline.
  const below = fields.slice(fields.indexOf(target) + 1).filter(({ id, disabled }) => !disabled && id !== "areaCode");
  const next = below.find(isUnfilled) ?? (target.enterKeyHint === "next" ? below[0] : undefined);
  if (!next) return;
  event.preventDefault();
  // A search takes over the screen, and the address that it found is there.
  if (next.role === "combobox" && !isUnfilled(next)) target.blur();
  else next.focus();
}

function AddressForm({ form, onSave, children }: { form: Form; onSave: () => void; children: ComponentChildren }) {
  const searching = form.searching.value !== undefined;
  return (
    <main class={`address-form ${searching ? "searching" : ""}`}>
      <form
        noValidate
        onKeyDown={leadOn}
        onSubmit={(event) => {
          event.preventDefault();
          onSave();
        }}
      >
        <div class="card" hidden={searching}>
          <ContactFields form={form} />
        </div>
        <div class="card">
          {children}
          <div hidden={searching}>
            <FlatAndPostcode form={form} />
          </div>
        </div>
        {!searching && (
          <div class="bar">
            <button type="submit" class="button" disabled={form.saving.value}>
              {form.kind.t.save}
            </button>
          </div>
        )}
      </form>
      <FormPopup form={form} />
    </main>
  );
}

function placeEntry(form: Form) {
  if (form.kind.source === "manual") {
    const entry = manualEntry(form);
    return { complete: entry.complete, fields: <LevelFields form={form} entry={entry} /> };
  }
  const entry = suggestedEntry(form);
  return { complete: entry.complete, fields: <LineField form={form} entry={entry} /> };
}

export function showAddressForm(kind: FormKind): void {
  const form = formState(kind);
  const { complete, fields } = placeEntry(form);
  render(
    <AddressForm form={form} onSave={() => form.save(complete)}>
      {fields}
    </AddressForm>,
    document.body,
  );
}

/** `reply` is the back end's answer that the opener passed on. */
export function showEditForm(kind: FormKind, reply: Partial<ReplyEnvelope<ShippingAddress>>): void {
  const [stored] = reply.resp ?? [];
  if (stored) showAddressForm({ ...kind, stored });
  else render(<Empty sign="warning">{controls.not_loaded}</Empty>, document.body);
}

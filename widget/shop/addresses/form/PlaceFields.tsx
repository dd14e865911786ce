/** Where the parcel goes: in one line or level by level, and then flat and postcode. */
import { useState } from "preact/hooks";
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { FloatingInput } from "../../../ui/fields/FloatingInput";
import { PickedInput } from "../../../ui/fields/PickedInput";
import { Suggesting } from "../../../ui/fields/Suggesting";
import { isPostcode } from "./checks";
import { plainFlat } from "./fields";
import type { Form } from "./formState";
import { searchLevels } from "./levels";
import type { manualEntry } from "./manualEntry";
import type { suggestedEntry } from "./suggestedEntry";

export function LineField({ form, entry }: { form: Form; entry: ReturnType<typeof suggestedEntry> }) {
  return (
    <Suggesting
      id="line"
      label={form.kind.t.detailAddress}
      value={entry.line.value}
      max={250}
      wrong={form.wrong("line")}
      open={form.searching.value === "line"}
      busy={entry.busy.value}
      rows={entry.rows.value.map(({ line }) => line)}
      onOpen={entry.open}
      onInput={entry.type}
      onPick={entry.pick}
      onLeave={entry.leave}
    />
  );
}

/**
 * The three searched levels share one `typed`, one `busy` and one list of rows in `entry`, so only
 * the open level may read them. While one is searched the others are hidden but stay mounted.
 */
export function LevelFields({ form, entry }: { form: Form; entry: ReturnType<typeof manualEntry> }) {
  const { stored, t } = form.kind;
  const levels = entry.levels.value;
  const searching = form.searching.value;
  // Needs a label for each of `searchLevels`, as the loop below looks them up by level.
  const labels = { city: fixed.city, street: t.address_detail, building: fixed.house };
  return (
    <>
      <div class="province" hidden={searching !== undefined}>
        <PickedInput
          id="province"
          label={t.region}
          value={levels.province.name}
          wrong={form.wrong("province")}
          onPick={entry.chooseProvince}
        />
      </div>
      {searchLevels.map((level) => {
        // An open level shows the text being typed, a closed one the name that was picked: with
        // "тве" typed under city, the street keeps its own name. In a new address these levels are
        // locked until there is a province; an edit leaves them open, although its province starts
        // out empty too.
        const open = searching === level;
        return (
          <div key={level} hidden={searching !== undefined && !open}>
            <Suggesting
              id={level}
              label={labels[level]}
              value={open ? entry.typed.value : levels[level].name}
              locked={!stored && !levels.province.name}
              wrong={form.wrong(level)}
              open={open}
              busy={open && entry.busy.value}
              rows={open ? entry.rows.value.map(({ name }) => name) : []}
              onOpen={() => entry.open(level)}
              onInput={(text) => entry.type(level, text)}
              onPick={(row) => entry.pick(level, row)}
              onLeave={() => entry.leave(level)}
            />
          </div>
        );
      })}
    </>
  );
}

/**
 * The flat is tidied on leaving, not while typing, so a blank in the middle of typing is not taken
 * away under the caret. The postcode loses its blanks at once: "125 009" becomes "125009".
 */
export function FlatAndPostcode({ form }: { form: Form }) {
  const { flat, postcode } = form.fields.value;
  const { source, t } = form.kind;
  const manual = source === "manual";
  // A postcode that is not free is disabled as well as locked, and `leadOn` passes over disabled
  // inputs.
  const free = form.postcodeFree.value;
  // Stays true from the first keystroke on, so a postcode that was filled in from elsewhere brings
  // up no tip.
  const [typedIn, markTyped] = useState(false);
  // Advice, not a barrier: "123" typed into the suggestion form shows the tip, yet
  // `suggestedFault` lets it through. The manual form needs none, as `manualFault` refuses such a
  // postcode. A real fault of the field is shown before the tip.
  const tip = !manual && free && typedIn && !isPostcode(postcode) ? fixed.zip_tip : undefined;
  return (
    <>
      <FloatingInput
        label={t.apartment_number}
        required
        value={flat}
        max={60}
        hint={fixed.apartment_hint}
        wrong={form.wrong("flat")}
        field={{ id: "flat", autocomplete: "off", enterKeyHint: "done" }}
        onInput={(typed) => form.fill({ flat: typed })}
        onLeave={(flat) => plainFlat(flat) === flat || form.fill({ flat: plainFlat(flat) })}
      />
      <FloatingInput
        label={t.zip_code}
        value={postcode}
        max={manual ? undefined : 6}
        filter={(typed) => typed.replace(/\s/g, "")}
        locked={!free}
        hint={manual ? fixed.zip_hint_manual : fixed.zip_hint}
        wrong={form.wrong("postcode") ?? tip}
        field={{ id: "postcode", inputMode: "numeric", autocomplete: "postal-code", disabled: !free }}
        onInput={(typed) => {
          markTyped(true);
          form.fill({ postcode: typed });
        }}
      />
    </>
  );
}

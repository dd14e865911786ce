import type { ComponentChildren } from "preact";
import type { ChipKind, SkuChoice } from "./skuChoice";
import "./chips.css";

export interface ColourChip {
  value: string;
  name: string;
  /** Address of the small picture of the colour. */
  picture?: string;
}

export interface SkuChipsProps {
  choice: SkuChoice;
  colours: readonly ColourChip[];
  sizes: readonly string[];
  t: { color: string; size: string };
  /** Beside the heading of the sizes, such as a link to the size chart. */
  sizeHelp?: ComponentChildren;
  /** Nothing can be chosen at all, as on a sold-out product. */
  locked?: boolean;
  onToggle?: (kind: ChipKind, value: string) => void;
}

/** The colours and sizes of a product, as two rows of chips. */
export function SkuChips({ choice, colours, sizes, t, sizeHelp, locked = false, onToggle }: SkuChipsProps) {
  const chip = (kind: ChipKind, value: string) => {
    const chosen = choice[kind].value === value;
    const off = locked || choice.off(kind, value);
    return {
      "aria-pressed": chosen,
      "aria-disabled": off && (locked || !chosen),
      class: off ? "chip off" : "chip",
      onClick: () => {
        if (locked) return;
        choice.toggle(kind, value);
        onToggle?.(kind, value);
      },
    };
  };
  const colourName = colours.find((colour) => colour.value === choice.colour.value)?.name;
  return (
    <div class="chips">
      <fieldset>
        <legend>
          {t.color} <b>{colourName}</b>
        </legend>
        <div class="chip-row">
          {colours.map((colour) => (
            <button type="button" key={colour.value} {...chip("colour", colour.value)}>
              {colour.picture && <img src={colour.picture} alt="" width="32" height="32" />}
              {colour.name}
            </button>
          ))}
        </div>
      </fieldset>
      <fieldset>
        <legend>
          {t.size} <b>{choice.size}</b>
        </legend>
        {sizeHelp}
        <div class="chip-row">
          {sizes.map((size) => (
            <button type="button" key={size} {...chip("size", size)}>
              {size}
            </button>
          ))}
        </div>
      </fieldset>
    </div>
  );
}

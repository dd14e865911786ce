/*
 * Draws the two rows of chips and leaves all rules of choosing to `choice`. Rendering reads its
 * signals, so a tap that goes through `toggle` changes a signal, and the chips are drawn again
 * with new chosen and greyed states. The component keeps no state of its own.
 */
import type { ChipKind, SkuChoice } from "./skuChoice";
import "./SkuChips.css";

/**
 * `value` is what `choice` compares with the colour of its rows; `name` is only shown.
 */
export interface ColourChip {
  value: string;
  name: string;
  /** Address of the small picture of the colour. */
  picture?: string;
}

interface SkuChipsProps {
  choice: SkuChoice;
  colours: readonly ColourChip[];
  /**
   * Each size is key, value and label at once, so none may occur twice.
   */
  sizes: readonly string[];
  t: { color: string; size: string };
  /** Nothing can be chosen at all, as on a sold-out product. */
  locked?: boolean;
}

/** The colours and sizes of a product, as two rows of chips. */
export function SkuChips({ choice, colours, sizes, t, locked = false }: SkuChipsProps) {
  const chip = (kind: ChipKind, value: string) => {
    const chosen = choice[kind].value === value;
    // Follows the choice in the other row: a chosen size greys the colours it doesn't come in.
    const gone = locked || choice.off(kind, value);
    // A chosen chip that is gone stays enabled unless all is locked, so that it can be released.
    // With red and S given at the start but out of stock, both are grey and both still take a tap.
    return {
      type: "button" as const,
      class: gone ? "chip gone" : "chip",
      "aria-pressed": chosen,
      disabled: locked || (gone && !chosen),
      onClick: () => choice.toggle(kind, value),
    };
  };
  return (
    <div class="sku-chips">
      <fieldset>
        <legend>
          {t.color} <b>{colours.find((colour) => colour.value === choice.colour.value)?.name}</b>
        </legend>
        <div class="chips">
          {colours.map(({ value, name, picture }) => (
            <button key={value} {...chip("colour", value)}>
              {picture && <img src={picture} alt="" width="22" height="22" />}
              {name}
            </button>
          ))}
        </div>
      </fieldset>
      <fieldset>
        <legend>
          {t.size} <b>{choice.size}</b>
        </legend>
        <div class="chips">
          {sizes.map((size) => (
            <button key={size} {...chip("size", size)}>
              {size}
            </button>
          ))}
        </div>
      </fieldset>
    </div>
  );
}

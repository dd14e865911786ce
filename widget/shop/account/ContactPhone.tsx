import { FloatingInput, type FloatingInputProps } from "../../ui/fields/FloatingInput";
import { correctNumber } from "./correctNumber";
import { usualNumber, wireNumber } from "./phone";

type ContactPhoneProps = Omit<FloatingInputProps, "max" | "filter" | "correct">;

/** The phone of whoever receives something, with its "+7" as it goes out. */
export function ContactPhone({ value, onInput, field, ...input }: ContactPhoneProps) {
  const shown = usualNumber(value);
  return (
    <FloatingInput
      {...input}
      value={shown}
      correct={(element) => correctNumber(element, shown, wireNumber)}
      // A stored number that is only written in another way stays unchanged.
      onInput={(typed) => typed !== shown && onInput(typed)}
      field={{ inputMode: "tel", autocomplete: "tel", ...field }}
    />
  );
}

import { useState } from "preact/hooks";
import { t } from "../../../script/texts/fixed/checkout";
import { FloatingInput, type FloatingInputProps } from "../../../ui/fields/FloatingInput";
import { cyrillic, longestName } from "./person";

/** A field for a recipient's name: Latin letters don't stay in it, and whoever types them reads why. */
export function NameInput(props: Omit<FloatingInputProps, "filter" | "max" | "hint">) {
  const [latin, setLatin] = useState(false);
  const filter = (typed: string) => {
    setLatin(/[a-z]/i.test(typed));
    return cyrillic(typed);
  };
  return <FloatingInput {...props} max={longestName} filter={filter} {...(latin && { hint: t.in_cyrillic })} />;
}

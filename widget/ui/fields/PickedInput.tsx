import { FloatingInput, type FloatingInputProps } from "./FloatingInput";

interface PickedInputProps extends Pick<FloatingInputProps, "label" | "value" | "wrong"> {
  id: string;
  /** Opens the picker. */
  onPick: () => unknown;
}

/** A field that must be filled from a picker: it takes no typing, and a tap, Enter or the space bar opens that. */
export function PickedInput({ id, onPick, ...input }: PickedInputProps) {
  function onKeyDown(event: KeyboardEvent): void {
    if (event.key !== "Enter" && event.key !== " ") return;
    event.preventDefault();
    onPick();
  }
  const field = { id, "aria-haspopup": "dialog", onClick: onPick, onKeyDown } as const;
  return <FloatingInput {...input} required locked onInput={() => {}} field={field} />;
}

import type { ComponentChildren } from "preact";
import "./Choice.css";

interface ChoiceProps {
  /** `off` can't be chosen now. */
  state: "chosen" | "free" | "off";
  onChoose: () => void;
  children: ComponentChildren;
}

/** One of several ways, with a round mark. Put them into an element with the role `radiogroup` and a label. */
export function Choice({ state, onChoose, children }: ChoiceProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: an input could not hold a whole row, nor be refused a change
    <button
      type="button"
      role="radio"
      class="choice"
      aria-checked={state === "chosen"}
      disabled={state === "off"}
      onClick={onChoose}
    >
      <span class="choice-content">{children}</span>
    </button>
  );
}

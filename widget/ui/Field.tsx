import type { ComponentChildren } from "preact";
import { useId } from "preact/hooks";
import "../script/keyboard";
import "./Field.css";

interface FieldProps {
  class?: string;
  /** What must be mended. */
  wrong?: string | undefined;
  /** Draws label and input; the input takes the marks that tie it to its message. */
  children: (marks: { "aria-invalid": boolean; "aria-describedby": string | undefined }) => ComponentChildren;
}

/** The frame of every field: what the customer fills in, and below it what must be mended. */
export function Field({ class: kind = "", wrong, children }: FieldProps) {
  const message = useId();
  return (
    <div class={`field ${kind} ${wrong ? "mistaken" : ""}`}>
      {children({ "aria-invalid": Boolean(wrong), "aria-describedby": wrong && message })}
      {wrong && (
        <p id={message} class="wrong">
          {wrong}
        </p>
      )}
    </div>
  );
}

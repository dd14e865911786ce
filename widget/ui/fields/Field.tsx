import type { ComponentChildren } from "preact";
import { useId } from "preact/hooks";
import "../../script/page/keyboard";
import "./Field.css";

interface FieldProps {
  class?: string;
  /** What must be mended. */
  wrong?: string | undefined;
  /** What helps to fill it in; it gives way to what must be mended. */
  hint?: string | undefined;
  /** Draws label and input; the input takes the marks that tie it to its message. */
  children: (marks: { "aria-invalid": boolean; "aria-describedby": string | undefined }) => ComponentChildren;
}

/** The frame of every field: what the customer fills in, and below it what must be mended. */
export function Field({ class: kind = "", wrong, hint, children }: FieldProps) {
  const message = useId();
  return (
    <div class={`field ${kind} ${wrong ? "mistaken" : ""}`}>
      {children({ "aria-invalid": Boolean(wrong), "aria-describedby": (wrong || hint) && message })}
      {(wrong || hint) && (
        <p id={message} class={wrong ? "wrong" : "note"}>
          {wrong || hint}
        </p>
      )}
    </div>
  );
}

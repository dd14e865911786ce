import type { ComponentChildren } from "preact";
import { useRef, useState } from "preact/hooks";
import { t } from "../../script/texts/fixed/login";
import "./form.css";

/** `mend`: a field says what is wrong. `unanswered`: the member service did not answer. */
export type Outcome = "mend" | "unanswered" | "answered";

interface AccountFormProps {
  heading: string;
  /** The fields. */
  children: ComponentChildren;
  action: string;
  /** `pale` looks off and still takes a tap. */
  button?: "on" | "pale" | "off";
  onSubmit: () => Promise<Outcome>;
  below?: ComponentChildren;
}

/** The page of every way into an account: fields, and one button that sends them once at a time. */
export function AccountForm({ heading, children, action, button = "on", onSubmit, below }: AccountFormProps) {
  const form = useRef<HTMLFormElement>(null);
  const asking = useRef(false);
  const [unanswered, setUnanswered] = useState(false);

  async function submit(event: Event) {
    event.preventDefault();
    if (asking.current) return;
    asking.current = true;
    setUnanswered(false);
    const outcome = await onSubmit().finally(() => {
      asking.current = false;
    });
    setUnanswered(outcome === "unanswered");
    // The fields are marked with the next drawing.
    if (outcome === "mend") setTimeout(() => form.current?.querySelector<HTMLElement>("[aria-invalid=true]")?.focus());
  }

  return (
    <main>
      <h1>{heading}</h1>
      <form ref={form} noValidate onSubmit={submit}>
        {children}
        {unanswered && (
          <p class="wrong" role="alert">
            {t.connection_failed}
          </p>
        )}
        <button type="submit" class={`button ${button}`} disabled={button === "off"}>
          {action}
        </button>
      </form>
      {below}
    </main>
  );
}

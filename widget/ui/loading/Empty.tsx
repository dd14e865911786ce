import type { ComponentChildren } from "preact";
import { Sign, type SignName } from "../Sign";

interface EmptyProps {
  sign?: SignName;
  title?: string;
  children: ComponentChildren;
  /** The way to something: what its button says and does. */
  action?: string;
  onAct?: () => void;
}

/** A page or a list without content: a sign, a sentence, and the way on. */
export function Empty({ sign = "hanger", title, children, action, onAct }: EmptyProps) {
  return (
    <div class="empty">
      <Sign of={sign} />
      {title && <h1>{title}</h1>}
      <p>{children}</p>
      {action && (
        <button type="button" class="button" onClick={onAct}>
          {action}
        </button>
      )}
    </div>
  );
}

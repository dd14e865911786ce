import type { ComponentChildren } from "preact";

interface EmptyProps {
  title?: string;
  children: ComponentChildren;
  /** The way to something: what its button says and does. */
  action?: string;
  onAct?: () => void;
}

/** A page or a list without content: a sentence, and the way on. */
export function Empty({ title, children, action, onAct }: EmptyProps) {
  return (
    <div class="empty">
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

import type { ComponentChildren } from "preact";
import { t } from "../../script/texts/fixed/controls";

interface RetryProps {
  children: ComponentChildren;
  onAgain: () => void;
}

/** A line that says what did not come through, beside the way to try again. */
export const Retry = ({ children, onAgain }: RetryProps) => (
  <p class="retry wrong" role="alert">
    {children}
    <button type="button" class="link" onClick={onAgain}>
      {t.again}
    </button>
  </p>
);

import { type ComponentChildren, toChildArray } from "preact";
import { useState } from "preact/hooks";

interface FoldProps {
  first?: number;
  /** What the link to the rest says. */
  more: string;
  children: ComponentChildren;
}

/** Shows the first few, the rest behind a link. */
export function Fold({ first = 3, more, children }: FoldProps) {
  const [open, unfold] = useState(false);
  const all = toChildArray(children);
  if (open || all.length <= first) return <>{all}</>;
  return (
    <>
      {all.slice(0, first)}
      <button type="button" class="link" onClick={() => unfold(true)}>
        {more}
      </button>
    </>
  );
}

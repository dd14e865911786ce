import { type ComponentChildren, toChildArray } from "preact";
import { useState } from "preact/hooks";

interface FoldProps {
  first?: number;
  /** What the link to the rest says. */
  more: string;
  /** What it says then, to hide the rest again. */
  less?: string;
  children: ComponentChildren;
}

/** Shows the first few, the rest behind a link. */
export function Fold({ first = 3, more, less, children }: FoldProps) {
  const [open, unfold] = useState(false);
  const all = toChildArray(children);
  if (all.length <= first || (open && !less)) return <>{all}</>;
  return (
    <>
      {open ? all : all.slice(0, first)}
      <button type="button" class="link" aria-expanded={open} onClick={() => unfold(!open)}>
        {open ? less : more}
      </button>
    </>
  );
}

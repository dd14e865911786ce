import type { ComponentChildren } from "preact";
import { useLayoutEffect } from "preact/hooks";
import { onSignIn, requireSignIn } from "../../script/session";
import { t } from "../../script/texts/fixed/controls";
import { Empty } from "./Empty";
import { GreyLines } from "./GreyLines";
import type { Progress, Reading } from "./reading";

/** Cards of grey lines, for pages that have no shape of their own while they load. */
const Cards = () => (
  <>
    {[
      [40, 80],
      [40, 80, 80, 80],
      [40, 80, 80],
    ].map((widths) => (
      <div key={widths.length} class="card">
        <GreyLines widths={widths} />
      </div>
    ))}
  </>
);

interface MissingProps {
  progress: Progress;
  /** The page's own shape in grey. */
  shape?: ComponentChildren;
  onAgain: () => void;
}

/** The customer has left the sign-in that the page needs. Once she has signed in, wherever that was, the page goes on. */
function SignedOut({ onSignedIn }: { onSignedIn: () => void }) {
  useLayoutEffect(() => onSignIn(onSignedIn), [onSignedIn]);
  return (
    <Empty sign="person" action={t.sign_in} onAct={() => requireSignIn() && onSignedIn()}>
      {t.signed_out}
    </Empty>
  );
}

/** In place of what has not come: its shape, or what is in the way and what to do about it. */
export function Missing({ progress, shape = <Cards />, onAgain }: MissingProps) {
  switch (progress) {
    case "failed":
      return (
        <Empty sign="warning" action={t.again} onAct={onAgain}>
          {t.not_loaded}
        </Empty>
      );
    case "signedOut":
      return <SignedOut onSignedIn={onAgain} />;
    default:
      return (
        <div role="status" aria-label={t.loading}>
          {shape}
        </div>
      );
  }
}

interface LoadedProps<T> extends Pick<MissingProps, "shape"> {
  from: Reading<T>;
  /** In place of a list without an entry. */
  empty?: ComponentChildren;
  children: (value: T) => ComponentChildren;
}

/** What a page has read, once it is there. */
export function Loaded<T>({ from, shape, empty, children }: LoadedProps<T>) {
  const value = from.value.value;
  if (value === undefined) return <Missing progress={from.progress.value} shape={shape} onAgain={from.read} />;
  const nothing = Array.isArray(value) && value.length === 0;
  return <>{nothing && empty !== undefined ? empty : children(value)}</>;
}

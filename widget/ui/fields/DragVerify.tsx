/*
 * Records a drag along a track, point by point, and hands it over once the knob has reached the
 * end. Pointer and arrow key feed the same begin, move and release, so both leave the same kind of
 * record. The ref holds the running drag, the state what is drawn; a drag that ends early is
 * thrown away and the knob returns to the start.
 */
import { useRef, useState } from "preact/hooks";
import { type Drag, knobUnder, type Point } from "./drag";
import "./DragVerify.css";

interface DragVerifyProps {
  /** Height of the track and width of the knob, in pixels. */
  knob: number;
  label: string;
  /** Stands in place of the label once the service has accepted the drag. */
  passed?: string | undefined;
  onComplete: (drag: Drag) => void;
}

/** The arrow key crosses the track in this many steps. */
const keySteps = 8;

const onPage = (x: number, y: number): Point => [Math.trunc(x + scrollX), Math.trunc(y + scrollY)];

/** A knob to drag to the end of its track, once: give the next challenge a new `key`. */
export function DragVerify({ knob, label, passed, onComplete }: DragVerifyProps) {
  const track = useRef<HTMLDivElement>(null);
  // Undefined means that no drag is running: moves are then ignored and a release changes nothing.
  const trace = useRef<Pick<Drag, "beganAt" | "points">>(undefined);
  const [{ offset, complete }, place] = useState({ offset: 0, complete: false });

  function begin(x: number, y: number) {
    // After completion no new trace begins, so `onComplete` can't be called a second time.
    if (!complete) trace.current = { beganAt: Date.now(), points: [onPage(x, y)] };
  }

  function move(x: number, y: number) {
    const drag = trace.current;
    if (!drag || !track.current) return;
    drag.points.push(onPage(x, y));
    const width = track.current.offsetWidth;
    const now = knobUnder(x, width, knob);
    place(now);
    if (!now.complete) return;
    // Cleared before the report, so the lost capture or blur that follows finds nothing to release
    // and the knob stays at the end.
    trace.current = undefined;
    onComplete({ ...drag, endedAt: Date.now(), left: track.current.getBoundingClientRect().left, width });
  }

  function release() {
    if (!trace.current) return;
    trace.current = undefined;
    place({ offset: 0, complete: false });
  }

  function step(event: KeyboardEvent) {
    if (event.key !== "ArrowRight" || !track.current) return;
    const { left, top, width } = track.current.getBoundingClientRect();
    const y = top + knob / 2;
    // Only the first press begins a drag; later ones add to it until it completes or the knob
    // loses focus.
    if (!trace.current) begin(left + knob / 2, y);
    move(offset + knob / 2 + width / keySteps, y);
  }

  // Before the first render the track isn't there and this is negative, but an `offset` of 0 skips
  // the division below. With a length of 260, an offset of 130 reads as 50.
  const length = (track.current?.offsetWidth ?? 0) - knob;
  return (
    <div ref={track} class={`drag-verify ${passed ? "passed" : ""}`} style={`--knob: ${knob}px; --offset: ${offset}px`}>
      <span role="status">{passed ?? label}</span>
      <div
        role="slider"
        tabIndex={0}
        aria-label={label}
        aria-valuenow={offset && Math.round((100 * offset) / length)}
        aria-disabled={complete}
        onPointerDown={(event) => {
          if (!event.isPrimary || event.button !== 0) return;
          event.preventDefault();
          event.currentTarget.setPointerCapture(event.pointerId);
          begin(event.clientX, event.clientY);
        }}
        onPointerMove={(event) => event.isPrimary && event.buttons === 1 && move(event.clientX, event.clientY)}
        onLostPointerCapture={(event) => event.isPrimary && release()}
        onKeyDown={step}
        onBlur={release}
      >
        <svg viewBox="0 0 24 24" aria-hidden="true">
          <path d={passed ? "m6 12.5 4 4L18 8" : "m7 7 5 5-5 5m6-10 5 5-5 5"} />
        </svg>
      </div>
    </div>
  );
}

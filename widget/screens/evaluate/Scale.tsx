import { useId, useRef } from "preact/hooks";

interface ScaleProps {
  /** Five, from left to right; their stops are -2 to 2. */
  labels: string[];
  /** Absent until the customer has set it: then there is no knob. */
  value: number | undefined;
  onChange: (value: number) => void;
}

/** Less than this sideways is a finger that scrolls the page. */
const dragsFrom = 12;

/** A slider with five stops, set by a tap or by dragging. */
export function Scale({ labels, value, onChange }: ScaleProps) {
  const name = useId();
  const pressedAt = useRef(0);
  const drag = (track: HTMLElement, { buttons, clientX }: PointerEvent) => {
    if (buttons === 0 || Math.abs(clientX - pressedAt.current) < dragsFrom) return;
    pressedAt.current = Number.NaN;
    const { left, width } = track.getBoundingClientRect();
    const stop = Math.floor(((clientX - left) / width) * labels.length);
    onChange(Math.min(Math.max(stop, 0), labels.length - 1) - 2);
  };
  return (
    <div
      class="scale"
      onPointerDown={({ clientX }) => {
        pressedAt.current = clientX;
      }}
      onPointerMove={(event) => drag(event.currentTarget, event)}
    >
      {labels.map((label, at) => (
        <label key={label}>
          <span>{label}</span>
          <input type="radio" name={name} checked={value === at - 2} onChange={() => onChange(at - 2)} />
        </label>
      ))}
    </div>
  );
}

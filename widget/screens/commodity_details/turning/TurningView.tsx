import { useComputed, useSignal } from "@preact/signals";
import { useEffect, useRef } from "preact/hooks";
import { t } from "../../../script/texts/fixed/product";
import { Sign } from "../../../ui/Sign";
import { framesPerTurn, side, start, step } from "./turntable";
import { runViewer } from "./viewer";
import "./turning.css";

interface TurningViewProps {
  /** Address of the photos, with its closing slash. */
  folder: string;
  /** One for the front of the goods, one for the back. */
  labels: string[];
}

/** The goods from all sides. Each time it is drawn anew it starts afresh. */
export function TurningView({ folder, labels }: TurningViewProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const table = useSignal(start);
  useEffect(() => (canvas.current ? runViewer(canvas.current, folder, table) : undefined), [folder, table]);

  const label = useComputed(() => table.value.label).value;
  const loaded = useComputed(() => table.value.loaded.length).value;
  const spinning = useComputed(() => table.value.spin !== 0).value;
  const enlarged = useComputed(() => table.value.zoom > 1).value;
  // The button makes way for the goods a while after each press.
  const resting = useSignal(false);
  const rest = (now: boolean) => () => {
    resting.value = now;
  };
  const switchSpin = () => {
    table.value = step(table.value, { is: "spinButton" });
  };

  return (
    <div class="turning" onPointerDown={rest(false)} onPointerUp={rest(true)}>
      <canvas
        ref={canvas}
        width={side}
        height={side}
        class={enlarged ? "enlarged" : ""}
        tabIndex={0}
        aria-label={t.turning}
      />
      {labels.slice(0, 2).map((text, place) => (
        <p key={place} class="turning-label" aria-hidden={place !== label}>
          {text}
        </p>
      ))}
      <label class={loaded === framesPerTurn ? "turning-progress note done" : "turning-progress note"}>
        {t.turning_loads}
        <progress max={framesPerTurn} value={loaded} />
      </label>
      <button
        type="button"
        class={resting.value ? "round spin resting" : "round spin"}
        aria-label={t.spin}
        aria-pressed={spinning}
        onClick={switchSpin}
      >
        <Sign of={spinning ? "pause" : "spin"} />
      </button>
    </div>
  );
}

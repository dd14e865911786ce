/** Runs a turntable on a canvas: fetches its photos, hears the customer, and draws what has changed. */
import type { Signal } from "@preact/signals";
import { hearGestures } from "./gestures";
import { framesPerTurn, type Input, side, step, type Turntable } from "./turntable";

/** The screen takes this long to settle after the device was turned. */
const settling = 300;

/** `folder` is the address of the photos, with its closing slash. Gives the way to stop. */
export function runViewer(canvas: HTMLCanvasElement, folder: string, table: Signal<Turntable>): () => void {
  const stop = new AbortController();
  const { signal } = stop;
  const tell = (input: Input) => {
    table.value = step(table.peek(), input);
  };

  const photos = Array.from({ length: framesPerTurn }, (_, column) => {
    const photo = new Image();
    photo.addEventListener("load", () => tell({ is: "loaded", column }), { signal });
    photo.src = `${folder}0_${column}.jpg`;
    return photo;
  });

  let drawn = "";
  function draw({ column, loaded, zoom, offset }: Turntable): void {
    const view = [column, zoom, offset.x, offset.y].join();
    const photo = photos[column];
    if (view === drawn || !photo || !loaded.includes(column)) return;
    drawn = view;
    canvas.getContext("2d")?.drawImage(photo, offset.x, offset.y, side * zoom, side * zoom);
  }

  function frame(time: number): void {
    if (signal.aborted) return;
    tell({ is: "frame", time });
    draw(table.peek());
    requestAnimationFrame(frame);
  }

  hearGestures(canvas, tell, signal);
  addEventListener("orientationchange", () => setTimeout(() => tell({ is: "fit" }), settling), { signal });
  requestAnimationFrame(frame);
  return () => stop.abort();
}

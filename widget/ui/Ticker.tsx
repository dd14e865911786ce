import type { ComponentChildren } from "preact";
import { useEffect, useState } from "preact/hooks";
import "./Ticker.css";

/** Short lines that follow one another upwards without end; a single one stands still. */
export function Ticker({ items, every }: { items: ComponentChildren[]; every: number }) {
  const [at, step] = useState(0);
  const count = items.length;
  useEffect(() => {
    if (count < 2) return;
    const timer = setInterval(() => step((now) => (now % count) + 1), every);
    return () => clearInterval(timer);
  }, [count, every]);

  // After the last line the first one follows once more; from there the list starts over unseen.
  const lines = count > 1 ? [...items, items[0]] : items;
  const start = at === 1 ? "start" : "";
  return (
    <div class="ticker">
      <ul key={start} class={start} style={{ "--at": at }}>
        {lines.map((line, index) => (
          <li key={index} aria-hidden={index === count} style={{ "--line": index }}>
            {line}
          </li>
        ))}
      </ul>
    </div>
  );
}

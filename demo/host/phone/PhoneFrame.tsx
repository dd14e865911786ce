import { signal } from "@preact/signals";
import { useEffect, useRef } from "preact/hooks";
import { Home } from "../home/Home";
import { Overlays } from "../sheets/Overlays";
import { SmsNotice } from "../sheets/SmsNotice";
import { overlays } from "./overlays";
import { atHome, profile } from "./phone";

const room = signal(window.innerHeight);
addEventListener("resize", () => {
  room.value = innerHeight;
});

const clock = () => new Date().toLocaleTimeString("ru-RU", { hour: "2-digit", minute: "2-digit" });
const time = signal(clock());
setInterval(() => {
  time.value = clock();
}, 5000);

/** Frame around the screen, and the least distance to the browser's edges. */
const frame = 12;
const distance = 24;

/** The system's own sign of time and battery; the module leaves the place free. */
function StatusBar({ height }: { height: number }) {
  return (
    <div class="status-bar" style={{ height: `${height}px` }} aria-hidden="true">
      <span>{time.value}</span>
      <span class="battery" />
    </div>
  );
}

interface PhoneProps {
  /** Stands beside the panel in a frame of its own, instead of filling the browser. */
  framed: boolean;
  onReady: (place: HTMLElement) => void;
}

/** The screen that the module runs in, and around it, beside the panel, a phone. */
export function PhoneFrame({ framed, onReady }: PhoneProps) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (place.current) onReady(place.current);
  }, []);

  const { system, width, height, top, bottom } = profile.value.device;
  // Android keeps its status bar outside of what the app draws.
  const above = system === "android" ? top : 0;
  const whole = { width: width + 2 * frame, height: above + height + 2 * frame };
  const scale = Math.min(1, (room.value - 2 * distance) / whole.height);
  const size = { width: `${width}px`, height: `${height}px`, paddingTop: `${above}px`, scale: String(scale) };

  return (
    <div
      class={framed ? "phone framed" : "phone"}
      style={framed ? { width: `${whole.width * scale}px`, height: `${whole.height * scale}px` } : {}}
    >
      <div class="screen" style={{ "--top": `${top}px`, "--bottom": `${bottom}px`, ...(framed && size) }}>
        {atHome.value !== undefined && <Home />}
        <div class="module" ref={place} inert={overlays.value.length > 0} />
        {framed && <StatusBar height={top} />}
        {framed && bottom > 0 && <div class="home-bar" />}
        <Overlays />
        <SmsNotice />
      </div>
    </div>
  );
}

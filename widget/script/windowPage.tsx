/**
 * A window: the header with its title and way back, and one frame with the content below it. All that differs between
 * windows is an option here.
 */
import { type ReadonlySignal, signal } from "@preact/signals";
import { render } from "preact";
import "../styles/window.css";
import { app } from "./app";
import type { LaunchParams } from "./pages";
import { confirmSession, saveToeknAndEnv } from "./startUp";

interface WindowOptions {
  /** "" for none. A function that reads signals changes the title with them. */
  title: string | (() => string);
  /** How a window that the host may launch starts. */
  start?: "full" | "short";
  /** `pageName` for the host's page analytics, by default the title; `false` reports nothing. */
  report?: string | { start?: string; end?: string } | false;
  /** No header: the frame fills the window and holds its own. */
  whole?: true;
  /** A text in place of the arrow; `false` shows no way back. */
  arrow?: string | false;
  /** What every way back does, by default it closes the window. */
  back?: (by: "arrow" | "key" | "swipe") => void;
  /** No way back while this is true. */
  blocked?: ReadonlySignal<boolean>;
  frame?: {
    name?: string;
    /** An outside page instead of one of ours. */
    address?: string;
    /** The frame opens once this has come or failed. */
    after?: Promise<unknown>;
  };
}

const { device } = app;
/** The status bar, as far as the header does not hold it. */
export const headerH = () => (device.system === "android" ? -device.top : -20);
const filler = device.top + headerH();
const headerHeight = device.system === "android" ? 44 : 64;

/** What the host gave along for the start stays in the window. */
function frameParams(params: object): object {
  const { ecid, env, lan, ...own }: LaunchParams = params;
  return own;
}

function openContent({ whole, frame = {} }: WindowOptions, params: object): void {
  const y = whole ? 0 : filler + headerHeight;
  const bottom = whole && device.system === "ios" ? device.bottom : 0;
  app.openFrame(frame.name ?? app.name.replace(/_win$/, "_frm"), {
    rect: { x: 0, y, width: device.width, height: device.height - y - bottom },
    params: frameParams(params),
    ...(frame.address !== undefined && { address: frame.address }),
  });
}

function reportPage({ title, report }: WindowOptions): void {
  if (report === false) return;
  const own = () => (typeof title === "function" ? title() : title);
  const names = typeof report === "object" ? report : { start: report ?? own, end: report ?? own };
  const tell = (request: "TdPageStart" | "TdPageEnd", name: string | (() => string) | undefined) => {
    if (name !== undefined) app.host(request, { pageName: typeof name === "function" ? name() : name });
  };
  app.on("appear", () => tell("TdPageStart", names.start));
  app.on("disappear", () => tell("TdPageEnd", names.end));
}

/** The frame has dimmed its page: the header goes along and takes no taps. */
const shaded = signal(false);
app.messages.on("showWinShade", () => {
  shaded.value = true;
});
app.messages.on("hideWinShade", () => {
  shaded.value = false;
});

function Header({ title, arrow, blocked, onBack }: WindowOptions & { onBack: () => void }) {
  return (
    <header
      class={`window-header ${device.system}`}
      inert={shaded.value}
      style={{ height: `${filler + headerHeight}px` }}
    >
      {arrow !== false && !blocked?.value && (
        <button
          type="button"
          class={arrow ? "leave" : "arrow"}
          aria-label={arrow ? undefined : "Назад"}
          onClick={onBack}
        >
          {arrow}
        </button>
      )}
      <h1>{typeof title === "function" ? title() : title}</h1>
    </header>
  );
}

export function windowPage(options: WindowOptions): void {
  const { back = () => app.close(), blocked } = options;
  const params: LaunchParams = app.params("index");

  if (options.start === "full") saveToeknAndEnv(params);
  if (options.start === "short") confirmSession(params);
  reportPage(options);
  if (options.back || blocked) {
    app.on("back", (by) => {
      if (!blocked?.value) back(by);
      return true;
    });
  }
  if (!options.whole) render(<Header {...options} onBack={() => back("arrow")} />, document.body);

  const after = options.frame?.after;
  if (after) after.catch(() => undefined).then(() => openContent(options, params));
  else openContent(options, params);
}

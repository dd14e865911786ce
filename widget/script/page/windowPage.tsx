/**
 * A window: the header with its title and way back, and one frame with the content below it. All that differs between
 * windows is an option here.
 */
import { type ReadonlySignal, signal } from "@preact/signals";
import { render } from "preact";
import "../../styles/window.css";
import { app } from "../app";
import type { LaunchParams } from "../contracts/pages";
import { followCustomer } from "../customer/followCustomer";
import { t } from "../texts/fixed/controls";
import { geometry } from "./geometry";
import { confirmSession, saveToeknAndEnv, takeSession } from "./startUp";
import { goBack, held } from "./wayBack";

interface WindowOptions {
  /** "" for none. */
  title: string | ReadonlySignal<string>;
  /** Makes the title a button that opens a choice. */
  onTitle?: () => void;
  /**
   * What it does first, beside taking over the session that the host gave along: reads the site's switches and the path
   * of its pictures; or has the host confirm the session, which asks a visitor to sign in.
   */
  start?: "readSiteData" | "confirmSignIn";
  /** It was opened with a customer's data, or for one of their orders: it closes when another customer signs in. */
  personal?: true;
  /** Clears what the window itself holds of the last customer; its frame starts afresh by itself. */
  onAnotherCustomer?: () => void;
  /** `pageName` for the host's page analytics, by default the title; `false` reports nothing. */
  report?: string | { start?: string; end?: string } | false;
  /** No header: the frame fills the window and holds its own. */
  whole?: true;
  /** A text in place of the arrow; `false` shows no way back. */
  arrow?: string | false;
  /** What every way back does, by default it closes the window. */
  back?: (by: "arrow" | "key" | "swipe") => void;
  /** The frame opens only once this has said yes. */
  gate?: () => Promise<boolean>;
  frame?: {
    name?: string;
    /** An outside page instead of one of ours. */
    address?: string;
    /** The same by its text. */
    markup?: string;
  };
}

/** Longer titles are set smaller, to fit their one line. */
const longTitle = 22;

/** What is about the session stays in the window. */
function frameParams(params: object): object {
  const { ecid, env, lan, customer, ...own }: LaunchParams = params;
  return own;
}

const frameName = ({ frame }: WindowOptions) => frame?.name ?? app.name.replace(/_win$/, "_frm");

function openContent(options: WindowOptions, params: object): void {
  const { whole, frame = {} } = options;
  app.openFrame(frameName(options), {
    rect: geometry(app.device, whole).frame,
    params: frameParams(params),
    ...(frame.address !== undefined && { address: frame.address }),
    ...(frame.markup !== undefined && { markup: frame.markup }),
  });
}

const titleText = ({ title }: WindowOptions) => (typeof title === "string" ? title : title.value);

function reportPage(options: WindowOptions): void {
  const { report } = options;
  if (report === false) return;
  const tell = (request: "TdPageStart" | "TdPageEnd", at: "start" | "end") => () => {
    const pageName = typeof report === "object" ? report[at] : (report ?? titleText(options));
    if (pageName !== undefined) app.host(request, { pageName });
  };
  app.on("appear", tell("TdPageStart", "start"));
  app.on("disappear", tell("TdPageEnd", "end"));
}

/** The frames that have dimmed their page: the header is dimmed along. */
const shadedBy = signal<string[]>([]);
app.messages.on("showWinShade", (page) => {
  shadedBy.value = [...shadedBy.value, page];
});
app.messages.on("hideWinShade", (page) => {
  shadedBy.value = shadedBy.value.filter((other) => other !== page);
});

function leaveBy(way: "arrow" | "key" | "swipe", { back }: WindowOptions): void {
  goBack(() => (back ? back(way) : app.close()));
}

let inFront = false;
app.on("appear", () => {
  inFront = true;
});
app.on("disappear", () => {
  inFront = false;
});

/** The first window takes all others with it, and those above it may be the new customer's: it waits for its turn. */
function closeForGood(options: WindowOptions): void {
  app.closeFrame(frameName(options));
  if (inFront || app.window !== "root") app.close();
  else app.on("appear", () => app.close());
}

function Header(options: WindowOptions) {
  const { arrow, onTitle } = options;
  const text = titleText(options);
  return (
    <header
      class={`window-header ${app.device.system}`}
      inert={shadedBy.value.length > 0}
      style={{ height: `${geometry(app.device).header}px` }}
    >
      {arrow !== false && (
        <button
          type="button"
          class={arrow ? "leave" : "arrow"}
          aria-label={arrow ? undefined : t.back}
          disabled={held.value}
          onClick={() => app.messages.send("arrowTapped")}
        >
          {arrow}
        </button>
      )}
      {text && (
        <h1 class={text.length > longTitle ? "long" : undefined}>
          {onTitle ? (
            <button type="button" class="opens" aria-haspopup="dialog" onClick={onTitle}>
              <span>{text}</span>
            </button>
          ) : (
            text
          )}
        </h1>
      )}
    </header>
  );
}

/** Stands where a page from outside may not; the system's browser can still show a web page. */
function NotShown({ address }: { address: string }) {
  return (
    <main class="empty">
      <p>{t.not_shown}</p>
      {/^https?:/i.test(address) && (
        <button type="button" class="button" onClick={() => app.host("openNativeBrowser", { url: address })}>
          {t.open_in_browser}
        </button>
      )}
    </main>
  );
}

export function windowPage(options: WindowOptions): void {
  // Whatever window this is: the table gives these to all of them.
  const params: LaunchParams = app.params("shopping_cart_win");

  // The first window of a launch: no order list of an earlier one is open any more.
  if (app.window === "root") app.shared.remove("OrderListRoot");
  if (options.start === "readSiteData") saveToeknAndEnv(params);
  else if (options.start === "confirmSignIn") confirmSession(params);
  else takeSession(params);
  reportPage(options);
  app.messages.on("arrowTapped", () => leaveBy("arrow", options));
  app.on("back", (by) => {
    leaveBy(by, options);
    return true;
  });

  const address = options.frame?.address;
  const barred = address !== undefined && !app.mayShow(address);
  render(
    <>
      {!options.whole && <Header {...options} />}
      {barred && <NotShown address={address} />}
    </>,
    document.body,
  );

  followCustomer({
    customer: params.customer,
    personal: options.personal === true,
    async open() {
      if (!barred && (!options.gate || (await options.gate()))) openContent(options, params);
    },
    onAnother() {
      if (options.personal) return closeForGood(options);
      options.onAnotherCustomer?.();
      if (!barred) openContent(options, params);
    },
  });
}

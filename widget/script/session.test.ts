/** Days of a customer on one page: when it asks the host for a sign-in, and whether it goes on. */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { app } from "./app";
import { world } from "./app.fake";
import * as api from "./backend/endpoints";
import { testjiami } from "./cipher";
import { fingerprintOf } from "./customer/storedCustomer";

// Mocks outlive `vi.resetModules`, so the modules that `open` loads anew still share this one fake
// app with `world`. Otherwise the steps would drive an app that the page doesn't listen to.
vi.mock("./app", () => import("./app.fake"));
vi.mock("./page/lostScripts", () => ({}));
vi.mock("./page/loadingCover", () => ({ coverPage: () => () => {} }));

/**
 * One reply serves all requests. Its `resp` is empty because a day tells only whether a reply
 * came, not what was in it.
 */
const done = { success: true, resp: [], msg: "", msgCode: "", total: 0 };

/** What came of the day, in order: "asks" is a `requestLogin`. */
let told: string[] = [];
const tell = (what: string) => void told.push(what);

/** Every page starts its modules anew. */
const modules = async () => ({
  session: await import("./session"),
  requests: await import("./backend/requests"),
  customer: await import("./customer/storedCustomer"),
});
/**
 * `open` sets it for each day. The steps read it when they run, not when the tables are built, so
 * they reach the modules of their own day.
 */
let page: Awaited<ReturnType<typeof modules>>;

beforeEach(() => {
  // The fake clock also moves along with real time, 1 ms at a step, so short timers fire by
  // themselves; long waits are left to `seconds`.
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 1 });
  // Of all that goes to the host only `requestLogin` leaves a trace in `told`. The answers never
  // come from this call: a day plays them as events of its own.
  vi.spyOn(app, "host").mockImplementation(async (request) => void (request === "requestLogin" && tell("asks")));
});
afterEach(() => {
  // Timers that a day has left pending go with the fake clock, so none of them fires in the next
  // day.
  vi.useRealTimers();
  vi.restoreAllMocks();
});

async function open(token: string): Promise<void> {
  world.leavePage();
  world.forget();
  vi.resetModules();
  told = [];
  // This comes before `modules()`, so the page finds a token and its owner at its start, as one
  // opened in the middle of a session does. A visitor's day passes "" and stores neither.
  if (token) {
    const enciphered = testjiami(token) ?? "";
    app.shared.set("ectoken", enciphered);
    // The fingerprint is taken of the enciphered token, the form in which it is stored. "anna" is
    // also whom `hostSends` names by default, so any other id there means another customer.
    app.shared.set("customer", { fingerprint: fingerprintOf(enciphered), id: "anna" });
  }
  page = await modules();
}

/**
 * A step may begin work without handing back its promise, as `loads` and `orders` do. The day then
 * goes on while the request is open, and a later step answers it.
 */
type Step = () => unknown;

/** The page begins to load what it shows. */
const loads: Step = () =>
  void page.session
    .firstLoad(() => page.requests.newDataRequest(api.cart))
    .then((goesOn) => tell(goesOn ? "shows" : "ВОЙТИ"));
/** She taps something that is sent at once. */
const orders: Step = () =>
  void page.requests.newDataRequest(api.toFormalOrder).then((reply) => tell(reply ? "ordered" : "not ordered"));
/** The member centre ends the session. */
const revokes: Step = () => void page.requests.newDataRequest(api.revokeToken, { reply: "text", askSignIn: false });
/** A page that is of no use to a visitor. */
const opens: Step = () => page.session.askVisitor();
/** She taps something that is only for customers, and what follows the sign-in. */
const taps: Step = () => void page.session.requireSignIn();
/**
 * Unlike `taps` it hands over what is to follow. The days expect that to happen once, and to be
 * dropped when a later `taps` wants something else.
 */
const wishes: Step = () => void page.session.requireSignIn(() => tell("wish"));
/**
 * It asks for nothing and only listens. The same token sent twice must still give a single "goes
 * on", and another customer's sign-in none.
 */
const follows: Step = () => void page.session.onSignIn(() => tell("goes on"));

/**
 * `splice(0)` empties the list before anything is answered. Requests that go out again because of
 * an answer or a new token are thus left for a later step.
 */
const answerAll = (how: (sent: (typeof world.sent)[number]) => unknown) => Promise.all(world.sent.splice(0).map(how));
const answered: Step = () => answerAll((sent) => sent.answer(done));
const refused: Step = () => answerAll((sent) => sent.fail({ status: 401 }));

/**
 * This failure has a reason but no status 401, so the host must not be asked, and `firstLoad`
 * still lets the page go on.
 */
const lost: Step = () => answerAll((sent) => sent.fail({ reason: "offline" }));

/**
 * With two requests open these refuse one and leave the other. In the day of the late refusal the
 * order went out before the cart, so `pop` takes the cart and `shift` later finds the order.
 */
const newestRefused: Step = () => world.sent.pop()?.fail({ status: 401 });
const oldestRefused: Step = () => world.sent.shift()?.fail({ status: 401 });

/** The back end says whose the newest token is. */
async function named(id: string): Promise<void> {
  // The fingerprint is the one already in the store, and only the name is put to it. So a token
  // has to be kept first, as in `hostSends` and `signsInHere`.
  const { keepOwner, storedCustomer } = page.customer;
  const owner = { fingerprint: storedCustomer(app.shared)?.fingerprint ?? "", id };
  // Stored before it is told, so whoever hears `customerKnown` and looks into the store finds the
  // same owner.
  keepOwner(app.shared, owner);
  await world.happens("customerKnown", owner);
}
/** The host's answer on Android when it has no token. */
const tokenGone: Step = () => world.happens("ECIdSuccess", { env: "idc" });
/**
 * It differs from `tokenGone` in the event alone, but the outcome is another: after this one a
 * waiting load gives up with "ВОЙТИ", after `tokenGone` it still waits for a token.
 */
const hostSignsOut: Step = () => world.happens("LoginSuccess", { env: "idc" });
const hostSends =
  (ectoken: string, id = "anna"): Step =>
  async () => {
    // The token and the name of its owner come one after the other, so for a moment the page has a
    // new token and can't tell yet whose it is.
    await world.happens("LoginSuccess", { ectoken, env: "idc" });
    await named(id);
  };
/**
 * That the page is covered is all it hears of the sign-in. After this, `isBack` without a token
 * means she came back without signing in; with no `disappear` before it, `isBack` is only the
 * first showing.
 */
const signInOpens: Step = () => world.happens("disappear");
const isBack: Step = () => world.happens("appear");
/**
 * The async form also lets promises run between the timers, so what a timer sets off is done
 * before the next step.
 */
const seconds =
  (count: number): Step =>
  () =>
    vi.advanceTimersByTimeAsync(count * 1000);

/**
 * If no sign-in has covered the page, this ends the waiting with "ВОЙТИ". While one is open it
 * must not, since she may only have left to read her code.
 */
const resumes: Step = () => world.happens("onResume");
/** Our own sign-in screens store the token themselves. */
const signsInHere: Step = async () => {
  page.session.keepToken("new");
  await named("anna");
};
/**
 * The other page is played with this page's own `keepToken`; what makes the difference is the
 * `tokenChanged` that follows.
 */
const signsInOnAnotherPage: Step = async () => {
  await signsInHere();
  await world.happens("tokenChanged");
};
const signsOut: Step = () => page.session.leave();
/**
 * Just the shared time, with no call to this page's session. A page opened at once must not ask
 * for a sign-in by itself, one opened 4 seconds later may; a tap asks in both cases.
 */
const signsOutInMemberCentre: Step = () => app.shared.set("signedOutAt", Date.now());
/** Another page has met the refusal, and the host is renewing the token. */
const anotherPageAsked: Step = () => app.shared.set("betterTokenAskedAt", Date.now());
/**
 * An hour back puts the time in `betterTokenAskedAt` into the future. It must not count as recent
 * then, or the host would go unasked for an hour.
 */
const clockSetBack: Step = () => void vi.setSystemTime(Date.now() - 60 * 60_000);

type Day = [what: string, steps: Step[], outcome: string];

/**
 * A load that is still waiting at the end tells nothing, so some days end in "asks". Take the host
 * whose every token is refused: "old" gives "asks", "new" gives "ВОЙТИ", "newer" 3 seconds later
 * gives "ВОЙТИ" without a question, and "newest" after 11 more seconds is asked about again.
 */
const aCustomer: Day[] = [
  [
    "her token has ended: one sign-in for all requests",
    [loads, loads, refused, signInOpens, hostSends("new"), isBack, answered],
    "asks, shows, shows",
  ],
  [
    "the host closes the sign-in before it sends the token",
    [follows, loads, refused, signInOpens, isBack, hostSends("new")],
    "asks, ВОЙТИ, goes on",
  ],
  [
    "the host closes our own sign-in without a word",
    [loads, refused, signInOpens, signsInHere, isBack, answered],
    "asks, shows",
  ],
  [
    "she is back without a sign-in, and signs in later",
    [follows, loads, refused, signInOpens, isBack, seconds(60), hostSends("new")],
    "asks, ВОЙТИ, goes on",
  ],
  ["an answer is lost: that is no refusal, and the page shows it", [loads, lost], "shows"],
  ["she has been away, and is back without a sign-in", [loads, refused, resumes], "asks, ВОЙТИ"],
  [
    "she leaves a sign-in to read the code",
    [loads, refused, signInOpens, resumes, hostSends("new"), isBack, answered],
    "asks, shows",
  ],
  [
    "another customer signs in",
    [follows, loads, refused, wishes, signInOpens, hostSends("new", "boris"), isBack, answered],
    "asks, asks",
  ],
  ["the host has no session", [loads, refused, hostSignsOut], "asks, ВОЙТИ"],
  [
    "the host tells only the route, and the token later",
    [loads, refused, tokenGone, hostSends("new"), answered],
    "asks, shows",
  ],
  [
    "the host renews the token unseen: her tap goes out again",
    [orders, refused, hostSends("new"), answered],
    "asks, ordered",
  ],
  [
    "a passing refusal, and a host that has only this token",
    [orders, refused, hostSends("old"), answered, orders, answered],
    "asks, ordered, ordered",
  ],
  [
    "a passing refusal of several requests, one of them late",
    [orders, loads, seconds(1), newestRefused, hostSends("old"), oldestRefused, answered],
    "asks, ordered, shows",
  ],
  [
    "a host that has only the ended token",
    [loads, refused, hostSends("old"), refused, seconds(3), taps],
    "asks, ВОЙТИ, asks",
  ],
  [
    "a host whose every new token is refused, and that is asked again later",
    [
      loads,
      refused,
      hostSends("new"),
      refused,
      seconds(3),
      hostSends("newer"),
      loads,
      refused,
      seconds(11),
      hostSends("newest"),
      loads,
      refused,
    ],
    "asks, ВОЙТИ, ВОЙТИ, asks",
  ],
  [
    "she has seen a sign-in: the tap is hers to repeat",
    [orders, refused, signInOpens, hostSends("new"), isBack, answered],
    "asks, not ordered",
  ],
  [
    "the token comes late: the tap is forgotten",
    [orders, refused, seconds(3), hostSends("new"), answered],
    "asks, not ordered",
  ],
  [
    "a request is refused after a new token has come",
    [orders, hostSends("new"), refused, answered, loads, answered],
    "ordered, shows",
  ],
  ["a request is refused after she has signed out", [orders, signsOut, refused], "not ordered"],
  ["a request is refused after the host has signed her out", [orders, hostSignsOut, refused], "not ordered"],
  ["the token that ends a session is refused: no sign-in follows", [revokes, refused], ""],
  ["she signs in on another page", [loads, refused, signsInOnAnotherPage, answered], "asks, shows"],
  ["the page is first shown after it has asked", [loads, refused, isBack, hostSends("new"), answered], "asks, shows"],
  [
    "the sign-in opens before the page was ever shown",
    [loads, refused, () => world.happens("loginViewAppear"), isBack],
    "asks, ВОЙТИ",
  ],
  [
    "the session that she has just begun ends too",
    [loads, refused, signInOpens, hostSends("new"), isBack, answered, loads, refused],
    "asks, shows, asks",
  ],
  ["the token is gone for a while", [follows, tokenGone, hostSends("new")], "goes on"],
  ["another page has asked the host already", [anotherPageAsked, seconds(5), loads, refused], "ВОЙТИ"],
  ["the phone's clock was set back since that", [anotherPageAsked, clockSetBack, loads, refused, refused], "asks"],
];

/**
 * These days begin without a token. A wish outlives 60 seconds after she is back, but not 301. Two
 * taps ask twice, while a refused load after `opens` adds no second question.
 */
const aVisitor: Day[] = [
  ["what she wanted happens once", [wishes, hostSends("new"), tokenGone, hostSends("newer")], "asks, wish"],
  ["the host repeats the token", [follows, taps, hostSends("new"), hostSends("new")], "asks, goes on"],
  ["she wants something, and signs in", [wishes, signInOpens, hostSends("new"), isBack], "asks, wish"],
  ["the page had never been shown before its sign-in", [wishes, isBack, hostSends("new")], "asks, wish"],
  [
    "she wants something, looks around, and signs in soon",
    [wishes, signInOpens, isBack, seconds(60), hostSends("new")],
    "asks, wish",
  ],
  [
    "she wants something, and signs in long after",
    [wishes, signInOpens, isBack, seconds(301), hostSends("new")],
    "asks",
  ],
  [
    "she wants one thing and then another",
    [wishes, signInOpens, isBack, taps, signInOpens, hostSends("new")],
    "asks, asks",
  ],
  ["the host doesn't answer her tap: the next one asks again", [taps, taps], "asks, asks"],
  ["the page opens right after a sign-out", [signsOutInMemberCentre, opens, loads, refused, taps], "ВОЙТИ, asks"],
  ["the page opens later", [signsOutInMemberCentre, seconds(4), opens, loads, refused], "asks"],
  ["the page needs a customer", [loads, refused, signInOpens, hostSends("new"), isBack, answered], "asks, shows"],
];

async function live(token: string, steps: Step[]): Promise<string> {
  await open(token);
  // One by one, since the order of the steps is what a day is about.
  for (const step of steps) await step();
  // Lets what the last step set off come to its end before `told` is read.
  await seconds(0)();
  return told.join(", ");
}

// The stored token is named "old", so a day with `hostSends("old")` has a host that knows nothing
// newer.
test.each(aCustomer)("a customer: %s", async (_, steps, outcome) => expect(await live("old", steps)).toBe(outcome));
test.each(aVisitor)("a visitor: %s", async (_, steps, outcome) => expect(await live("", steps)).toBe(outcome));

test.each(["", "undefined", "damaged"])("a stored token %j counts as signed out", async (stored) => {
  await open("");
  // Put in as it stands, without `testjiami`, and after the modules have loaded: the session has
  // to judge the token when it is used, not once at its start.
  app.shared.set("ectoken", stored);
  taps();
  loads();
  // The request still goes out, with the scheme and no token behind it. It stays unanswered, so
  // the tap's "asks" is all that is told.
  expect(world.sent[0]?.headers?.Authorization).toBe("bearer");
  expect(told).toEqual(["asks"]);
});

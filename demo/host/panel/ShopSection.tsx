/** Facts, failures and time of the shop behind the module. */
import { signal } from "@preact/signals";
import type { TargetedSubmitEvent } from "preact";
import { minute } from "../../durations";
import type { PanelState } from "../../panel";
import { Section, Select } from "./Section";
import { act, world } from "./world";

type Outages = PanelState["outages"];

/**
 * The keys are what is sent as the new state, the texts what the select shows.
 */
const busy = { "": "No", header: "Says so in a header", status: "Fails with status 503" } as const;
/**
 * Each id must name a field of the outages that is either on or off, since the boxes show it as
 * checked and send its negation. The member service has three states and therefore a select of its
 * own. The literal types let the compiler catch an id that the outages lack.
 */
const switches = [
  ["suggestions", "Address suggestions down"],
  ["stock", "Stock down"],
  ["slow", "Slow replies"],
  ["keepsPlaced", "Placed temporary orders stay"],
] as const;

function OutageSwitches({ outages }: { outages: Outages }) {
  // All controls below send their change through here and keep no state of their own; what they
  // show comes from the outages in world.
  const set = (id: keyof Outages, to: unknown) => act("change", { what: "outage", id, to });
  return (
    <>
      <Select
        label="Member service overloaded"
        value={outages.busy}
        options={busy}
        onChange={(to) => set("busy", to)}
      />
      {switches.map(([id, text]) => (
        <label class="tick" key={id}>
          <input type="checkbox" checked={outages[id]} onChange={() => set(id, !outages[id])} />
          {text}
        </label>
      ))}
    </>
  );
}

/** What can be changed, what names it, and its values. */
const facts = [
  { what: "stock", of: "SKU, or SKU@store", to: "pieces" },
  { what: "price", of: "SKU", to: "roubles" },
  { what: "limit", of: "SKU", to: "pieces, 0 for none" },
  { what: "state", of: "product code", to: "LIST, DELIST, INACTIVE" },
  { what: "pickup", of: "product code", to: "true or false" },
  { what: "cash", of: "product code", to: "true or false" },
  { what: "promotion", of: "id", to: "true or false" },
  { what: "coupon", of: "id", to: "true or false" },
  { what: "bundle", of: "id", to: "pieces" },
  { what: "store", of: "code", to: "OPEN, NO_PICKUP, SUSPENDED" },
  { what: "fee", of: "province", to: "roubles" },
  { what: "blocked", of: "phone", to: "true or false" },
  { what: "switch", of: "name", to: "Y or N" },
] as const;
/**
 * The names are shown just as they are sent, so each maps to itself.
 */
const factNames = Object.fromEntries(facts.map(({ what }) => [what, what]));
/**
 * Holds the whole entry, not just its name, so the hints for both inputs change together with the
 * kind.
 */
const fact = signal<(typeof facts)[number]>(facts[0]);

/** A text that reads as JSON goes as its value: 0, false. */
function readValue(text: string): unknown {
  try {
    // "15" becomes the number 15 and "true" the boolean. OPEN is not JSON, so it throws and goes
    // on as text. Digits that must stay text can be typed in double quotes.
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function changeFact(event: TargetedSubmitEvent<HTMLFormElement>): void {
  event.preventDefault();
  const form = new FormData(event.currentTarget);
  // A field that is absent reads as empty text, and blanks around a pasted value are cut off.
  const text = (name: string) => String(form.get(name) ?? "").trim();
  // Only the new value is read as JSON, while the id stays text even when it is all digits. With
  // "price" chosen, 42 and 990 go out as id "42" and to 990.
  act("change", { what: fact.value.what, id: text("id"), to: readValue(text("to")) });
}

function FactForm() {
  const { what, of, to } = fact.value;
  return (
    <form class="fact" onSubmit={changeFact}>
      <Select
        label="Change"
        value={what}
        options={factNames}
        onChange={(name) => {
          // The names on offer are made from facts, so the search succeeds and the fallback is
          // there for the type. The inputs hold their own text, so what was typed stays when the
          // kind changes.
          fact.value = facts.find((one) => one.what === name) ?? fact.value;
        }}
      />
      <input name="id" aria-label="Of what" placeholder={of} required autocomplete="off" />
      <input name="to" aria-label="To" placeholder={to} required autocomplete="off" />
      <button type="submit">Change</button>
    </form>
  );
}

/**
 * All spans are multiples of minute: a day is 1440 of them, so 8 days are 11520. The chosen amount
 * goes to act as it stands here.
 */
const spans = { "1 minute": minute, "1 hour": 60 * minute, "1 day": 1440 * minute, "8 days": 8 * 1440 * minute };

function TimeButtons() {
  return (
    <div class="buttons">
      Let time pass
      {Object.entries(spans).map(([text, ms]) => (
        <button type="button" key={text} onClick={() => act("age", { ms })}>
          {text}
        </button>
      ))}
    </div>
  );
}

export function ShopSection() {
  // Undefined until world has arrived. The switches wait for it because they show present states;
  // the form and the time buttons need none and are there from the start.
  const { outages } = world.value ?? {};
  return (
    <Section title="Shop">
      {outages && <OutageSwitches outages={outages} />}
      <FactForm />
      <TimeButtons />
    </Section>
  );
}

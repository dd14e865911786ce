import type { PanelState } from "../../panel";
import { Section, Select } from "./Section";
import { act, world } from "./world";

type Outages = PanelState["outages"];

const busy = { "": "No", header: "Says so in a header", status: "Fails with status 503" } as const;
const switches = { suggestions: "Address suggestions down", stock: "Stock down", slow: "Slow replies" } as const;

const minute = 60_000;
const spans = { "1 minute": minute, "1 hour": 60 * minute, "1 day": 1440 * minute, "8 days": 8 * 1440 * minute };

/** A text that reads as JSON goes as its value: 0, false, "Y". */
function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function changeFact(event: SubmitEvent): void {
  event.preventDefault();
  const fact = new FormData(event.currentTarget as HTMLFormElement);
  const text = (name: string) => String(fact.get(name) ?? "").trim();
  act("change", { what: text("what"), id: text("id"), to: readValue(text("to")) });
}

const setOutage = (id: keyof Outages, to: unknown) => act("change", { what: "outage", id, to });

/** Facts, failures and time of the shop behind the module. */
export function ShopSection() {
  const outages = world.value?.outages;
  return (
    <Section title="Shop">
      {outages && (
        <>
          <Select
            label="Member service overloaded"
            value={outages.busy}
            options={busy}
            onChange={(to) => setOutage("busy", to)}
          />
          {Object.entries(switches).map(([name, text]) => {
            const id = name as keyof typeof switches;
            return (
              <label class="tick" key={id}>
                <input type="checkbox" checked={outages[id]} onChange={() => setOutage(id, !outages[id])} />
                {text}
              </label>
            );
          })}
        </>
      )}
      <form class="fact" onSubmit={changeFact}>
        <label>
          Change
          <input name="what" placeholder="stock" required autocomplete="off" />
        </label>
        <label>
          of
          <input name="id" placeholder="SKU, code or name" autocomplete="off" />
        </label>
        <label>
          to
          <input name="to" placeholder="0" required autocomplete="off" />
        </label>
        <button type="submit">Change</button>
      </form>
      <p class="label">Let time pass</p>
      <div class="buttons">
        {Object.entries(spans).map(([text, ms]) => (
          <button type="button" key={text} onClick={() => act("age", { ms })}>
            {text}
          </button>
        ))}
      </div>
    </Section>
  );
}

import type { PanelRecord } from "../../panel";
import { Section } from "./Section";
import { act, world } from "./world";

function Steps({ records, name }: { records: readonly PanelRecord[]; name: string }) {
  return records
    .filter((record) => record.steps.length > 0)
    .map((record) => (
      <li key={record.id}>
        <span>
          {name} {record.id}
          {record.about && <small>{record.about}</small>}
          <small>{record.status}</small>
        </span>
        <span class="steps">
          {record.steps.map((step) => (
            <button type="button" key={step} onClick={() => act("step", { id: record.id, step })}>
              {step}
            </button>
          ))}
        </span>
      </li>
    ));
}

/** Moves orders and claims as the retailer's people would. */
export function BackOfficeSection() {
  const { orders = [], records = [] } = world.value ?? {};
  const nothing = [...orders, ...records].every((record) => record.steps.length === 0);
  return (
    <Section title="Back office">
      {nothing && <p class="quiet">No order or claim waits for a step.</p>}
      <ul class="list" aria-label="Orders">
        <Steps records={orders} name="Order" />
      </ul>
      <ul class="list" aria-label="Claims">
        <Steps records={records} name="Claim" />
      </ul>
    </Section>
  );
}

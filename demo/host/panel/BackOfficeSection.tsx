/*
 * Lists the orders and claims that have a step to take or wait for the customer, with a button for
 * each step. A press notes the id of the row and sends the step through act. The records come from
 * world, so a row changes when world does. Orders and claims share the same row code and the same
 * set of noted ids.
 */
import type { PanelRecord } from "../../panel";
import { Section } from "./Section";
import { act, world } from "./world";

/** Rows that were moved here stay when they are finished: else another row's button would slide under the pointer. */
const moved = new Set<string>();

/**
 * A record without steps and without waitsFor is shown only if its id is in moved.
 */
const listed = ({ id, steps, waitsFor }: PanelRecord) => steps.length > 0 || waitsFor !== undefined || moved.has(id);

/**
 * The id is noted before the step is sent, so the row is already held when records come back with
 * no steps left for it.
 */
function take(id: string, step: string): void {
  moved.add(id);
  act("step", { id, step });
}

function Steps({ records, name }: { records: readonly PanelRecord[]; name: string }) {
  return records.filter(listed).map((record) => (
    <li key={record.id}>
      <span>
        {name} {record.id}
        {record.about && <small>{record.about}</small>}
        <small>{record.status}</small>
      </span>
      <span class="steps">
        {record.waitsFor && <small>Waits for the customer to {record.waitsFor}</small>}
        {record.steps.map((step) => (
          <button type="button" key={step} onClick={() => take(record.id, step)}>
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
  // Uses the same test as the rows, so the message and a row never show together.
  const nothing = ![...orders, ...records].some(listed);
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

/*
 * Lists the requests that the host has noted, narrowed by a filter on their names, each unfolding
 * to its payload in indented form. The filter is a signal outside the component, so its text is
 * still there when the section has gone and come back.
 */
import { signal } from "@preact/signals";
import { requests } from "./requests";
import { Section } from "./Section";

const filter = signal("");

/**
 * Takes milliseconds and gives the time of day in the browser's own zone, such as 15:04:05.
 */
const time = (at: number) => new Date(at).toLocaleTimeString("en-GB");

/** What the module asked of the host last; secrets are masked before they get here. */
export function RequestsSection() {
  // Both sides are put in lower case, so "PAY" finds "payOrder". With nothing typed every request
  // is listed.
  const wanted = filter.value.toLowerCase();
  const listed = requests.value.filter((request) => request.name.toLowerCase().includes(wanted));
  return (
    <Section title="Host requests">
      <input
        aria-label="Filter by name"
        placeholder="Filter by name"
        value={filter.value}
        onInput={(event) => {
          filter.value = event.currentTarget.value;
        }}
      />
      <ol class="requests" aria-label="Host requests">
        {listed.map((request) => (
          <li key={request.id}>
            <details>
              <summary>
                <time>{time(request.at)}</time> {request.name} <code>{request.payload}</code>
              </summary>
              <pre>{request.payload && JSON.stringify(JSON.parse(request.payload), null, 2)}</pre>
            </details>
          </li>
        ))}
      </ol>
    </Section>
  );
}

import { requests } from "../requests";
import { Section } from "./Section";

const time = (at: number) => new Date(at).toLocaleTimeString("en-GB");

/** What the module asked of the host last; secrets are masked before they get here. */
export function RequestsSection() {
  return (
    <Section title="Host requests" open>
      <ol class="requests" aria-label="Host requests">
        {requests.value.map((request) => (
          <li key={request.id}>
            <time>{time(request.at)}</time>
            <b>{request.name}</b>
            {request.payload && <code>{request.payload}</code>}
          </li>
        ))}
      </ol>
    </Section>
  );
}

/*
 * Lists the customers of world with a button each to sign in or out, and below them the SMS codes.
 * Who is signed in comes from session; the customer whose member equals the one there gets the
 * button for signing out. Signing in goes through signInAs and then reads world again, while
 * signing out goes straight to signOutHere.
 */
import { session } from "../account/session";
import { signInAs, signOutHere } from "../account/signIn";
import { Section } from "./Section";
import { refresh, trouble, world } from "./world";

async function signIn(phone: string): Promise<void> {
  try {
    await signInAs(phone);
  } catch {
    // The failure ends here as a message in the panel's alert, so the click leaves no unhandled
    // rejection.
    trouble.value = "The back end did not sign this customer in.";
  }
  // Reached after a failure as well, so the lists are read again either way.
  refresh();
}

export function CustomerSection() {
  const member = session()?.member;
  const { customers = [], codes = [] } = world.value ?? {};
  return (
    <Section title="Customer">
      <ul class="list">
        {customers.map((customer) => {
          const current = customer.member === member;
          return (
            <li key={customer.phone}>
              <span>
                {customer.name}
                <small>{customer.phone}</small>
              </span>
              <button type="button" onClick={() => (current ? signOutHere() : signIn(customer.phone))}>
                {current ? "Sign out" : "Sign in"}
              </button>
            </li>
          );
        })}
      </ul>
      {codes.length > 0 && (
        <ul class="list">
          {codes.map(({ phone, code }) => (
            <li key={phone + code}>
              <span>
                SMS code {code}
                <small>{phone}</small>
              </span>
            </li>
          ))}
        </ul>
      )}
    </Section>
  );
}

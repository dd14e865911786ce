/** Whom the app knows: the signed-in customer, and the phone and password that the customer let it keep. */
import { signal } from "@preact/signals";
import { jiemic, testjiami } from "../../../widget/script/cipher";

export interface Session {
  ectoken: string;
  env: string;
  member: string;
}

interface Known {
  session?: Session;
  pair?: { phone: string; psw: string };
}

const place = "host";

function readKnown(): Known {
  const text = jiemic(localStorage.getItem(place) ?? undefined);
  return text ? (JSON.parse(text) as Known) : {};
}

const known = signal<Known>(readKnown());

/** Enciphered like the module's own token: neither lies in the browser in clear. */
function keep(next: Known): void {
  known.value = next;
  localStorage.setItem(place, testjiami(JSON.stringify(next)) ?? "");
}

export const session = (): Session | undefined => known.value.session;
export const keptPair = (): Known["pair"] => known.value.pair;

export const startSession = (started: Session): void => keep({ ...known.value, session: started });
export const keepPair = (phone: string, psw: string): void => keep({ ...known.value, pair: { phone, psw } });

export function endSession(): void {
  const { session: _, ...rest } = known.value;
  keep(rest);
}

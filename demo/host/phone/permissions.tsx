/** What the phone lets the app use. Android's app asks the customer once and remembers; the panel can take it back. */

import { Question } from "../sheets/Sheet";
import { present } from "./overlays";
import { profile, setProfile } from "./phone";

type Permission = "location" | "album";

const titles: Record<Permission, string> = {
  location: "Разрешить приложению доступ к данным о местоположении?",
  album: "Разрешить приложению доступ к фото и камере?",
};

const asking = new Map<Permission, Promise<boolean>>();

async function question(what: Permission): Promise<boolean> {
  const yes = await present<boolean>((close) => (
    <Question title={titles[what]} yes="Разрешить" no="Запретить" onAnswer={close} />
  ));
  asking.delete(what);
  const { granted } = profile.value;
  // The runtime looks into this very record.
  granted[what] = yes === true;
  setProfile({ granted });
  return yes === true;
}

export async function allowed(what: Permission): Promise<boolean> {
  const known = profile.value.granted[what];
  if (known !== "ask") return known;
  const answer = asking.get(what) ?? question(what);
  asking.set(what, answer);
  return answer;
}

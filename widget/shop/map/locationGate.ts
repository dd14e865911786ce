import { app } from "../../script/app";
import { permitted } from "../../script/host";

/** For the window of a map: on Android it shows its content only with leave to use the location, else it closes. */
export async function locationGate(): Promise<boolean> {
  const allowed = await permitted("location");
  if (!allowed) setTimeout(() => app.close(), 200);
  return allowed;
}

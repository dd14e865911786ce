import { app } from "../../script/app";
import { settings } from "../../script/settings";

/** The customer's public IP address; "" where the look-up doesn't give it. */
export async function publicAddress(): Promise<string> {
  const reply = await app.http({ url: settings.SHOP_IP_LOOKUP, reply: "text", seconds: 30 }).catch(() => undefined);
  // The service sends a script that sets the record `returnCitySN`. It is read, never run.
  return /\bcip["']?\s*:\s*["']([\da-f.:]+)["']/i.exec(String(reply?.body))?.[1] ?? "";
}

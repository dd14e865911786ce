import { app } from "./app";

/** Keeps the customer in this window during a write whose answer nobody would hear if they left. */
export async function withoutWayBack<T>(write: () => Promise<T>): Promise<T> {
  app.messages.send("popOpen");
  try {
    return await write();
  } finally {
    app.messages.send("popClose");
  }
}

/** A turning ring, until everything that it covers has closed. */
import { app } from "../../script/app";
import { coverPage } from "../../script/page/loadingCover";

coverPage();
await app.events.next("closeNearStoreAll");
setTimeout(async () => {
  await app.clearCache();
  app.close();
}, 2000);

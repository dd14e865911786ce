/** A turning ring, until everything that it covers has closed. */
import { app } from "../../script/app";
import { startLoading } from "../../script/page/loadingCover";

startLoading();
await app.events.next("closeNearStoreAll");
setTimeout(async () => {
  await app.clearCache();
  app.close();
}, 2000);

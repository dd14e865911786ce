/** A page of the retailer's web shop, under our own header. */
import { app } from "../../script/app";
import { openInHost } from "../../script/host";
import { saveToeknAndEnv } from "../../script/page/startUp";
import { windowPage } from "../../script/page/windowPage";
import { addressWithSession } from "../../shop/content/webShop";

const params = app.params("goList_win");
// The address carries the session that the host may have given along.
saveToeknAndEnv(params);
const address = params.h5Link && addressWithSession(params.h5Link);

windowPage({
  title: "ZELVAN",
  personal: true,
  report: false,
  ...(address ? { frame: { address } } : { gate: async () => false }),
  back(by) {
    if (by === "key") app.events.send("selectAddressRefresh", { newAddress: "" });
    app.close();
  },
});

if (params.h5Link && !address) {
  openInHost(params.h5Link);
  app.close();
}

/** The root page: a list of launches for whoever works on the module, and a field that tries the date picker. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import { siteData } from "../../script/backend/siteData";
import { getLang } from "../../script/language";
import { storeRootSiteData } from "../../script/page/startUp";
import { type Launch, launches } from "./launches";
import "./test.css";

const chosenDay = signal("");

async function chooseDay(): Promise<void> {
  // Worked out on each tap, so the last day on offer is the end of the year that the device's
  // clock shows.
  const to = `${new Date().getFullYear()}-12-31`;
  try {
    const day = await app.pickDate({ title: "请选择", ok: "确定", cancel: "取消", from: "1970-01-01", to });
    // "2020-03-05" becomes "05.03.2020". Without a day the field keeps the earlier one.
    if (day) chosenDay.value = day.split("-").reverse().join(".");
  } catch (error) {
    // A picker that fails is shown as a toast, and the chosen day stays as it was.
    app.toast(String(error));
  }
}

function launch({ page, as, params }: Launch): void {
  // Where the entry has no name of its own, the option is left out altogether instead of being
  // passed as undefined.
  app.open(page, params?.() ?? {}, as === undefined ? {} : { as });
}

function RootPage() {
  return (
    <main class="launches" style={{ paddingTop: `${app.device.top}px` }}>
      <ol>
        {launches.map((entry) => (
          <li key={entry.text}>
            <button type="button" class="row" onClick={() => launch(entry)}>
              <span lang="zh">{entry.text}</span>
              <span class="quiet">{entry.page}</span>
            </button>
          </li>
        ))}
      </ol>
      <input class="input" readOnly placeholder="起始时间" lang="zh" value={chosenDay} onClick={chooseDay} />
    </main>
  );
}

/**
 * Writes only when the settings have a banner for the cart; otherwise the one stored earlier
 * stays.
 */
async function storeBanner(): Promise<void> {
  const banner = (await siteData.mobileConfig())?.pages?.["/home/cart"];
  if (banner) app.shared.set("cartBanner", banner);
}

getLang();
render(<RootPage />, document.body);
// Not awaited: the page is already drawn and does not depend on the banner.
storeBanner();
storeRootSiteData();

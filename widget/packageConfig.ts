/** What the runtime reads when it starts the module. The build writes it beside the pages, as `config.json`. */
import type { PackageConfig } from "../runtime";

const white = "rgba(255,255,255,1)";

/** Settings that hold the address of web pages which we show in a frame. */
const webPages = ["SHOP_SERVER_H5", "SHOP_SERVER_DATA", "SHOP_SERVER_MEMBERSHIP", "SHOP_SERVER_WAYBILL"];

/** `setting` gives the values of the environment by their names in `.env`. */
export function packageConfig(setting: (name: string) => string): PackageConfig {
  const ownHosts = webPages.map(setting).flatMap((address) => (URL.canParse(address) ? new URL(address).hostname : []));
  const directionsKey = setting("PACKAGE_MAP_DIRECTIONS_KEY");
  return {
    startPage: "index",
    preferences: {
      pageBounce: "false",
      appBackground: white,
      windowBackground: white,
      frameBackgroundColor: white,
      checkSslTrusted: "true",
      hScrollBarEnabled: "true",
      vScrollBarEnabled: "true",
      autoLaunch: "false",
      fullScreen: "false",
      autoUpdate: "true",
      smartUpdate: "false",
      debug: "false",
      statusBarAppearance: "false",
      backgroundMode: "location",
    },
    permissions: [
      "readPhoneState",
      "camera",
      "record",
      "location",
      "fileSystem",
      "internet",
      "bootCompleted",
      "hardware",
    ],
    access: "*",
    webHosts: [
      ...new Set([
        ...ownHosts,
        ...setting("PACKAGE_WEB_HOSTS")
          .split(/[\s,]+/)
          .filter(Boolean),
      ]),
    ],
    modules: {
      FNScanner: {},
      googleMap: {
        iosApiKey: setting("PACKAGE_MAP_IOS_KEY"),
        iosDirectionsKey: directionsKey,
        "com.google.android.geo.API_KEY": directionsKey,
      },
      imageFilter: {},
      UIActionSelector: {},
      UIAlbumBrowser: {},
    },
    push: {
      projectNumber: setting("PACKAGE_PUSH_PROJECT_NUMBER"),
      appId: setting("PACKAGE_PUSH_APP_ID"),
      apiKey: setting("PACKAGE_PUSH_API_KEY"),
      oauthClientId: setting("PACKAGE_PUSH_CLIENT_ID"),
    },
  };
}

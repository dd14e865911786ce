/** What the host does for each request of the module; the panel lists them all. */
import { signal } from "@preact/signals";
import type { Key } from "../../runtime";
import type { HostRequests } from "../../widget/script/contracts/hostRequests";
import { session } from "./account/session";
import { askSignIn, confirmSignIn, leaveSignIn, signOut, takeSignIn } from "./account/signIn";
import { inCart, turnMenu } from "./menu";
import { listRequest } from "./panel/requests";
import { payAgain, takePayment } from "./payment";
import { present } from "./phone/overlays";
import { allowed } from "./phone/permissions";
import { backTo, home, moscow, openWindow, openWindows, profile, showScreen, tell } from "./phone/phone";
import { RatingSheet } from "./sheets/RatingSheet";
import { RouteSheet } from "./sheets/RouteSheet";
import { ShareSheet } from "./sheets/ShareSheet";
import { Question, Sheet } from "./sheets/Sheet";
import { WebSheet } from "./sheets/WebSheet";

/**
 * Mapped over all the requests, so a request added to the contract won't compile until it has an
 * answer here.
 */
type Answers = { [R in Key<HostRequests>]: (payload: HostRequests[R]) => unknown };

/** The product on the screen was scanned in a store. */
export const scanned = signal(false);

/**
 * The module is told its yes and no as the words "true" and "false", not as booleans.
 */
const flag = (value: boolean) => (value ? "true" : "false");

const showWeb = (title: string, address: string) =>
  showScreen((close) => <WebSheet title={title} address={address} onClose={() => close()} />);

/**
 * Goes back to an order list that is already open instead of opening a second one; without such a
 * list it ends at the home screen.
 */
function backToOrders(): void {
  const list = openWindows().find((window) => window.page === "my_order_form_win");
  if (list) backTo(list.name);
  else home();
}

/** The address comes as the JSON text of the order's address, or as "". */
function choosePickupPoint({ pickupAddress }: HostRequests["sitePointH5"]): void {
  // The first fallback turns "" into an empty record, the second does the same for the JSON text
  // "null", which couldn't be destructured.
  const { longitude, latitude, detailAddress, provinceName, cityName, streetName, buildingName } = (JSON.parse(
    pickupAddress || "{}",
  ) || {}) as Record<string, string | undefined>;
  // Missing coordinates, empty ones too, become those of Moscow. Without a detailAddress the parts
  // that are present are joined: a city and a street alone give "city, street", with no stray
  // commas.
  openWindow("near_store_site_win", {
    longitude: longitude || String(moscow.longitude),
    latitude: latitude || String(moscow.latitude),
    fullAddress: detailAddress || [provinceName, cityName, streetName, buildingName].filter(Boolean).join(", "),
  });
}

/** The windows beneath the member centre still show what was the customer's: they go once it has closed itself. */
let leftAccount = false;

/**
 * Runs at every TdPageEnd but acts only after a sign-out that left windows beneath. The flag is
 * lowered before home(), so another TdPageEnd caused by going home finds nothing to do.
 */
function clearAway(): void {
  if (!leftAccount) return;
  leftAccount = false;
  home();
}

/** On iOS the app asks; on Android nobody does. */
async function leaveAccount(): Promise<void> {
  if (profile.value.device.system === "ios") {
    const yes = await present<boolean>((close) => (
      <Question title="Выйти из профиля?" yes="Выйти" no="Отменить" onAnswer={close} />
    ));
    // The module hears the answer either way. Comparing with true makes a question that closed
    // without an answer count as a no.
    tell("loginOutFromiOS", { isOut: flag(yes === true) });
    if (!yes) return;
  }
  // Counted before signOut, which tells the windows to pop to the root. With a single window open
  // there is nothing beneath to clear away later.
  leftAccount = openWindows().length > 1;
  signOut();
}

/** The app's own account screens, by the names that the module knows them by. */
const accountScreens: Record<string, string> = {
  个人信息: "Личные данные",
  安全中心: "Безопасность",
  账号绑定: "Привязка аккаунтов",
  站内信: "Сообщения",
};

/**
 * A whole-screen placeholder under the given title, used for the account screens and for the chat.
 */
const showEmpty = (title: string) =>
  showScreen((close) => (
    <Sheet title={title} onClose={() => close()} whole>
      <p class="empty">Этот раздел — часть самого приложения. В демонстрации он пуст.</p>
    </Sheet>
  ));

/**
 * The order of the checks matters: the sign-out title wins even if an address comes with it, then
 * an address opens as a web page, and what is left gets an empty screen. A title that
 * accountScreens doesn't list is shown as it came.
 */
function goMenu({ title, url }: HostRequests["goMenu"]): unknown {
  if (title === "退出登录") return leaveAccount();
  if (url) return showWeb(title, url);
  return showEmpty(accountScreens[title] ?? title);
}

/** The real app counts or remembers these; nothing of it shows. */
const noted = () => {};

/**
 * Names are matched with their capitals: requestLogin ends the session and asks for a new sign-in,
 * whereas RequestLogin repeats a known session to the pages and asks only if there is none.
 */
const answers: Answers = {
  requestLogin: askSignIn,
  RequestLogin: confirmSignIn,
  // Signed out, the reply still goes out but without an ectoken, and env falls back to "idc", as
  // it does in signOutHere.
  requestECId: () => {
    const known = session();
    tell("ECIdSuccess", known ? { ectoken: known.ectoken, env: known.env } : { env: "idc" });
  },
  newLoginSuccess: takeSignIn,
  registerSuccess: takeSignIn,
  cancelLogin: leaveSignIn,
  TdPageEnd: clearAway,
  // A signed-out customer is reported with type "0" and empty texts, so each field is present in
  // both cases.
  getLogInfo: () => {
    const known = session();
    tell("loginfoSuccess", {
      type: known ? "1" : "0",
      sid: known ? "demo" : "",
      memberid: known?.member ?? "",
      VersionName: profile.value.device.appVersion,
    });
  },

  vornH5Pay: takePayment,
  reCheck: payAgain,
  isfromMyorder: backToOrders,
  goRoot: home,
  goShopMall: home,
  backShopHome: home,

  sitePointH5: choosePickupPoint,
  LocationPermissions: async () =>
    tell("LocationPermissionsInfo", { LocationPermissions: flag(await allowed("location")) }),
  // Unlike the two permission requests around it, this one asks nobody: it reads the profile, and
  // each place other than "off" counts as switched on.
  openGps: () => tell("openGpsInfo", { isopenGps: flag(profile.value.place !== "off") }),
  SaveCameraPermissions: async () =>
    tell("SaveCameraPermissionsInfo", { SaveCameraPermissions: flag(await allowed("album")) }),
  showLocationNotice: () =>
    present((close) => (
      <Question
        title="Местоположение не определено"
        text="Проверьте, включена ли геолокация."
        yes="Понятно"
        onAnswer={() => close()}
      />
    )),
  // An empty longitude means that the start is unknown. It is tested before the conversion because
  // Number("") is 0, which would put the start on the zero meridian.
  mapInfo: ({ longitude, latitude, storeLon, storeLat }) =>
    showScreen((close) => (
      <RouteSheet
        from={longitude === "" ? undefined : { longitude: Number(longitude), latitude: Number(latitude) }}
        to={{ longitude: Number(storeLon), latitude: Number(storeLat) }}
        onClose={() => close()}
      />
    )),

  newMenu: ({ isOpen }) => turnMenu(isOpen === "Y"),
  goMenu,
  OpenNativeWeb: ({ title, webUrl }) => showWeb(title, webUrl),
  GoNativeWeb: ({ title, webUrl }) => showWeb(title, webUrl),
  goWexoUrl: ({ wexoTitle, wexoUrl }) => showWeb(wexoTitle, wexoUrl),
  openNativeBrowser: ({ url }) => showWeb("", url),
  goPickUpNote: () =>
    showScreen((close) => (
      <Sheet title="Получение в магазине" onClose={() => close()}>
        <p>Покажите сотруднику код получения. Заказ хранится в магазине восемь дней.</p>
      </Sheet>
    )),
  // The page gets true or undefined: a sheet that ends with false gives the same result as one
  // closed without an answer.
  goShare: async (shared) =>
    (await showScreen<boolean>((close) => <ShareSheet shared={shared} onEnd={close} />)) || undefined,
  goNTalker: () => showEmpty("Чат"),
  showRatingPop: () => showScreen((close) => <RatingSheet onClose={() => close()} />),

  cartNumChan: ({ num }) => {
    inCart.value = num;
  },
  isCarriedCart: () => tell("CarriedCartBack", { isCarriedCart: scanned.value ? "Y" : "N" }),

  preloadMenu: noted,
  couponBack: noted,
  insertShopCart: noted,
  insertCollection: noted,
  CarriedCartInfo: noted,
  TdPageStart: noted,
  TdEvent: noted,
  gaEvent: noted,
  ga: noted,
  goodSearch: noted,
  gaEcommerce: noted,
  GAProClicked2: noted,
  gaAddToCart: noted,
  gaCheckoutFlow: noted,
  GAComfirmOrder: noted,
  GADeleteGoods: noted,
  GAAddtoCollect: noted,
};

/** Pages are typed by the same table of requests, so a payload has the form that its name stands for. */
export function answer(name: string, payload: unknown): unknown {
  // Listed before the lookup, so the panel also shows a request that has no answer here.
  listRequest(name, payload);
  const act = answers[name as Key<HostRequests>] as ((payload: unknown) => unknown) | undefined;
  // An unknown name gives undefined instead of throwing. An asynchronous answer comes back as its
  // promise, which the caller has to await.
  return act?.(payload);
}

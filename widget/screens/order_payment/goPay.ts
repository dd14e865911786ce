/** From the tap on the main button to the chosen channel: a wallet, a bank's pages, or the back end's test channel. */
import type { Off } from "../../../runtime";
import type { ApplePayReply, WechatPrepay } from "../../records/payments";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { signedIn } from "../../script/session";
import { settings } from "../../script/settings";
import { mapErrorCode } from "../../script/texts/errorCode";
import { t } from "../../script/texts/ru_RU/order_payment";
import { withoutWayBack } from "../../script/withoutWayBack";
import { storePayment } from "../../shop/payment/passPayment";
import type { AmountDue } from "./amountDue";
import type { Channel } from "./channelOffer";
import { channels, chosen } from "./channels";
import { goPayFail, goPaySuccess, queryPayResult } from "./outcome";
import { placed } from "./payment";
import { publicAddress } from "./publicAddress";

const { parentId: orderId, sourceOfAmount } = placed;

let ip = "";
publicAddress().then((address) => {
  ip = address;
});

/** A wallet that doesn't say paid may have taken the money all the same. */
const afterWallet = (paid: boolean) => (paid ? goPaySuccess() : queryPayResult());

const timeIsOver = "ORDER_PAYMENT_TIME_OUT";

/** What the back end has for a channel that is given a text. */
async function paymentText(endpoint: Endpoint, query: Record<string, string>): Promise<string | undefined> {
  const text = await newDataRequest(endpoint, { query: { ...query, sourceOfAmount }, reply: "text" });
  if (text === timeIsOver) return void app.toast(mapErrorCode(text).text);
  if (text === "") return void app.toast(t.pay_info_error);
  return text;
}

async function alipay(amount: string): Promise<void> {
  const order = { WIDout_trade_no: orderId, WIDsubject: "测试", WIDtotal_fee: amount, WIDbody: "测试" };
  const orderText = await paymentText(api.alipayOrder, order);
  if (!orderText) return;
  const { code } = await app.wallets.alipay(orderText);
  afterWallet(String(code) === "9000");
}

let offWechat: Off | undefined;

/** On Android the customer can come back from the wallet's app without its module having answered. */
function awaitWechat(): void {
  offWechat?.();
  offWechat = app.events.on("wxPayBack", () => {
    offWechat?.();
    queryPayResult();
  });
}

async function wechat(account: string): Promise<void> {
  const body = { orderId, account, sourceOfAmount, out_trade_no: orderId, product_id: "", openid: "", code: "", ip };
  const reply = await newDataRequest<WechatPrepay | null>(api.weixinPayOrder, { body });
  if (!reply) return;
  const [prepay] = reply.resp;
  if (!prepay) return app.toast(t.pay_info_error);
  if (app.device.system === "android") awaitWechat();
  const { status } = await app.wallets.wechat({
    apiKey: prepay.appid,
    orderId: prepay.prepayid,
    mchId: prepay.partnerid,
    nonceStr: prepay.noncestr,
    timeStamp: prepay.timestamp,
    package: prepay.package,
    sign: prepay.sign,
  });
  if (status) app.toast(t.pay_success);
  afterWallet(status);
}

async function applepay(amount: string): Promise<void> {
  const reply = await newDataRequest(api.applePayOrder, { query: { orderId, amount, sourceOfAmount }, reply: "bare" });
  if (!reply) return;
  const { respCode, tn } = filled<ApplePayReply>({ respCode: "", tn: "" }, reply);
  if (!/^0+$/.test(respCode)) return app.toast(t.pay_info_error);
  const answer = await app.wallets.applePay({ tn, mode: "00", merchantId: settings.SHOP_APPLE_PAY_MERCHANT });
  if (answer) afterWallet(answer.result === "success");
}

// A page that started anew beneath a bank's window hears it too.
app.events.on("unionPayBack", queryPayResult);
app.events.on("cmbPayBack", queryPayResult);

async function unionpay(amount: string): Promise<void> {
  const retHtml = await paymentText(api.unionpayOrder, { orderId, amount });
  if (!retHtml) return;
  app.open("union_payment_win", { retHtml }, { as: "uni_payment_win" });
}

async function cmb(amount: string): Promise<void> {
  const retHtml = await paymentText(api.cmbPayOrder, { orderId, amount });
  if (!retHtml) return;
  app.open("cmb_payment_win", { retHtml }, { as: "cmb_payment" });
}

async function vorn(amount: string): Promise<void> {
  // The back end spells it so.
  const body = { orderId, acoumt: amount, sourceOfAmount, userId: channels.value.value?.userId };
  const reply = await withoutWayBack(() => newDataRequest(api.vornPayOrder, { body, refused: "return" }));
  if (reply?.success) goPaySuccess();
  else if (reply) goPayFail();
  // The answer was lost, and the payment may have been taken; with a refused token it was not.
  else if (signedIn()) queryPayResult();
}

const goPay: Record<Channel, (amount: string) => Promise<void>> = { wechat, unionpay, applepay, alipay, cmb, vorn };

const inStock = () => newDataRequest(api.validateStockBeforePay, { body: placed.orderId });

export async function confirmPay({ account, stockCheck }: AmountDue): Promise<void> {
  const channel = chosen.value;
  if (!channel) return app.toast(t.select_pay_way);
  if (stockCheck && !(await inStock())) return;
  storePayment({ placed, totalAccount: account });
  await goPay[channel](account);
}

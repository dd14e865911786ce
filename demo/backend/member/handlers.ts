/** The member service: calls signed with a secret in place of the shop's token, and replies in a form of their own. */
import { buildSign } from "../../../widget/shop/account/digests";
import { setting } from "../../settings";
import type { Call, Handler, Handlers } from "../call";
import { customerByPhone, signIn } from "../customers/session";

const reply = (result: number, message: string, rest: object = {}, headers: Record<string, string> = {}): Response =>
  Response.json({ result, message, ...rest }, { headers });

function isSigned({ headers }: Call): boolean {
  const sent = (name: string) => headers.get(name) ?? "";
  const secret = setting("SHOP_MEMBER_APP_SECRET");
  return sent("sign") === buildSign(sent("platform"), sent("macAddress"), sent("time"), secret);
}

const signed =
  (serve: Handler): Handler =>
  (call) => {
    const { busy } = call.world.outages;
    if (busy === "status") return new Response(null, { status: 503 });
    if (busy === "header") return reply(503, "Сервис перегружен.", {}, { "Ec-Over-Limit": "503" });
    return isSigned(call) ? serve(call) : reply(403, "Запрос отклонен.");
  };

export const memberHandlers: Handlers = {
  /** Numbers that end in 0 have to pass a slider first. */
  getcaptcha: signed(({ body }) =>
    body.text("phone").endsWith("0")
      ? reply(200, "", { key: crypto.randomUUID().replaceAll("-", "") }, { slider: "1" })
      : reply(200, ""),
  ),

  pswLogin: signed(({ world, body }) => {
    const customer = customerByPhone(world, body.text("userName"));
    if (!customer || customer.passwordDigest !== body.text("password")) return reply(109, "Неверный номер или пароль.");
    const { ectoken, env } = signIn(customer);
    const session = { accesstoken: crypto.randomUUID(), userInfo: { memberid: customer.member } };
    return reply(0, "", session, { ec_token: ectoken, env });
  }),
};

/** The member service: calls signed with a secret in place of the shop's token, and replies in a form of their own. */
import { buildSign } from "../../../widget/shop/account/digests";
import { setting } from "../../settings";
import type { Call, Handler, Handlers } from "../call";
import { newcomer } from "../customers/people";
import { customerByPhone, signIn } from "../customers/session";
import type { Customer } from "../world";
import { isGuessing, isSuspect, type PhoneCheck, phoneCheck, purposes, sendCode, spendCode, tryCode } from "./phones";
import { challengeKey, passesMemberSlider } from "./sliders";

/**
 * The HTTP status stays 200 even for refusals; callers have to read `result`.
 */
const reply = (result: number, message: string, rest: object = {}, headers: Record<string, string> = {}): Response =>
  Response.json({ result, message, ...rest }, { headers });

function isSigned({ headers }: Call): boolean {
  const sent = (name: string) => headers.get(name) ?? "";
  const secret = setting("SHOP_MEMBER_APP_SECRET");
  // The signature is computed again from the headers as they came, with missing ones counted as
  // empty, and must match exactly.
  return sent("sign") === buildSign(sent("platform"), sent("macAddress"), sent("time"), secret);
}

const signed =
  (serve: Handler): Handler =>
  (call) => {
    // An outage is answered before the signature is looked at, so even an unsigned call is told of
    // the overload.
    const { busy } = call.world.outages;
    if (busy === "status") return new Response(null, { status: 503 });
    if (busy === "header") return reply(503, "Сервис перегружен.", {}, { "Ec-Over-Limit": "503" });
    return isSigned(call) ? serve(call) : reply(403, "Запрос отклонен.");
  };

type PhoneHandler = (call: Call, check: PhoneCheck) => Response;

/** A call about the number in this field. */
const aboutPhone = (field: string, serve: PhoneHandler): Handler =>
  signed((call) => {
    // The check is the memory of a number between calls: handlers write keys, tokens and the
    // slider's result into it, and later calls read them. It therefore has to be the same object
    // each time.
    const check = phoneCheck(call.world, call.body.text(field));
    return check ? serve(call, check) : reply(101, "Проверьте номер телефона.");
  });

const slider = { slider: "1" };
const notAMember = () => reply(1, "Этот номер не зарегистрирован.");
const aMemberAlready = () => reply(110, "Этот номер уже зарегистрирован.");

/** Goes on only with the code that was sent for this purpose; who has been guessing meets a slider even then. */
const withCode =
  (purpose: number, field: string, serve: PhoneHandler): PhoneHandler =>
  (call, check) => {
    // The code is tried before `isGuessing` is asked, so that whatever this try changes in the
    // check already counts for the reply.
    const right = tryCode(check, purpose, call.body.text(field), call.now);
    const headers = isGuessing(check) ? slider : {};
    if (!right) return reply(102, "Код неверен или устарел.", {}, headers);
    // A right code from someone guessing gets result 0 with the slider header, but `serve` does
    // not run: no session is opened and no registration token is given out.
    return isGuessing(check) ? reply(0, "", {}, headers) : serve(call, check);
  };

/** The steps that finish look at `result` alone. */
const finishing = (purpose: number, field: string, serve: PhoneHandler): Handler =>
  aboutPhone("userName", (call, check) =>
    isGuessing(check) ? reply(119, "Запросите код еще раз.") : withCode(purpose, field, serve)(call, check),
  );

function session(customer: Customer): Response {
  const { ectoken, env } = signIn(customer);
  // The session of the shop travels in the `ec_token` header; the token in the body is a new
  // random one on each sign-in.
  const member = { accesstoken: crypto.randomUUID(), userInfo: { memberid: customer.member } };
  return reply(0, "Вы вошли в профиль.", member, { ec_token: ectoken, env });
}

export const memberHandlers: Handlers = {
  getcaptcha: aboutPhone("phone", (_, check) => {
    // A number that is not suspect gets neither key nor slider header and may ask for a code
    // straight away.
    if (!isSuspect(check)) return reply(200, "");
    // A new key replaces the last one and cancels an earlier pass, so each challenge has to be met
    // afresh.
    check.key = challengeKey();
    check.sliderPassed = false;
    return reply(200, "", { key: check.key }, slider);
  }),

  /** A key serves one try. */
  checkhk: aboutPhone("phone", ({ body }, check) => {
    const { key } = check;
    // The key is removed before the proof is judged, so a failed try uses it up as well and a new
    // one must be asked for.
    delete check.key;
    if (!key) return reply(600, "Проверка устарела. Пройдите ее еще раз.");
    if (!passesMemberSlider(body.text("sliderpass"), key)) return reply(651, "Проверка не пройдена.");
    check.sliderPassed = true;
    // Passing also clears the wrong tries, so that a number held back for guessing can go on.
    check.wrongCodes = 0;
    return reply(200, "");
  }),

  getvalidatecode: aboutPhone("phoneNum", ({ world, now, body }, check) => {
    const purpose = body.number("type");
    const member = customerByPhone(world, check.phone);
    // This comes before the questions of membership, so a number that still owes a slider is not
    // told whether it is registered.
    if (isGuessing(check) || (isSuspect(check) && !check.sliderPassed)) return reply(119, "Сначала пройдите проверку.");
    // Registration needs a number without a member; every other purpose needs one with a member.
    if (purpose === purposes.register && member) return aMemberAlready();
    if (purpose !== purposes.register && !member) return notAMember();
    sendCode(check, purpose, now);
    return reply(0, "");
  }),

  verificationcode: aboutPhone(
    "phone",
    withCode(purposes.register, "verifycode", (_, check) => {
      // The token is kept in the check for `register` to compare. The code is not spent here,
      // because `register` tries the same code again.
      check.registertoken = crypto.randomUUID();
      return reply(0, "", { registertoken: check.registertoken });
    }),
  ),

  verificationcodeForforget: aboutPhone(
    "phone",
    withCode(purposes.recovery, "verifycode", () => reply(0, "")),
  ),

  codeLogin: aboutPhone(
    "phone",
    withCode(purposes.signIn, "verifyCode", ({ world }, check) => {
      const customer = customerByPhone(world, check.phone);
      // Spent as soon as it is accepted, so the same code cannot sign in twice.
      spendCode(check);
      return customer ? session(customer) : notAMember();
    }),
  ),

  pswLogin: signed(({ world, body }) => {
    const customer = customerByPhone(world, body.text("userName"));
    // An unknown number and a wrong password get the same reply. The password arrives as a digest
    // and is compared as sent.
    if (!customer || customer.passwordDigest !== body.text("password")) return reply(109, "Неверный номер или пароль.");
    return session(customer);
  }),

  register: finishing(purposes.register, "verifycode", ({ world, body }, check) => {
    // Ties the registration to the earlier `verificationcode` call for this number; without that
    // call there is no token to match.
    if (body.text("registertoken") !== check.registertoken) return reply(103, "Подтвердите номер еще раз.");
    spendCode(check);
    const customer = newcomer(world, check.phone, body.text("password"));
    world.customers.push(customer);
    return session(customer);
  }),

  forgetPassword: finishing(purposes.recovery, "validateCode", ({ world, body }, check) => {
    const customer = customerByPhone(world, check.phone);
    if (!customer) return notAMember();
    // Spent only once a member is found, so the refusal above leaves the code usable.
    spendCode(check);
    // Stores the digest just as it was sent, the form that `pswLogin` compares. No session is
    // opened, so the member signs in next.
    customer.passwordDigest = body.text("password");
    return reply(0, "Пароль изменен. Войдите с новым паролем.");
  }),
};

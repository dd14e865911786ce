/** The field for a promo code, and the slider that the back end puts before some codes. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { onSignIn, signedIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/coupons";
import { t } from "../../script/texts/ru_RU/coupon";
import { readUser } from "../../shop/account/user";
import { PromoCodeForm } from "../../shop/coupons/PromoCodeForm";
import { challengeKey } from "../../shop/coupons/redeemCode";
import { DragVerify } from "../../ui/fields/DragVerify";
import type { Drag } from "../../ui/fields/drag";
import { Retry } from "../../ui/loading/Retry";
import { sliderPass } from "./sliderPass";

/**
 * The key sits in an object so that the same key sent twice still counts as a new challenge: the
 * object is also the slider's key below, and a new one draws a fresh slider.
 */
const challenge = signal<{ key: string }>();
/** `stuck`: the drag has brought neither a pass nor a new key. */
const verdict = signal<"passed" | "stuck">();

/**
 * The verdict belongs to one challenge, so both change together. An empty or absent key takes the
 * slider away.
 */
function setChallenge(key: string | undefined): void {
  challenge.value = key ? { key } : undefined;
  verdict.value = undefined;
}

const readUserId = async () => (signedIn() ? ((await readUser({ noMustToken: "true" }))?.userId ?? "") : "");
/**
 * The promise itself is kept, so reading starts at once and a drag waits only for what is left of
 * it. Signing in replaces it.
 */
let userId = readUserId();
onSignIn(() => {
  userId = readUserId();
});

/**
 * Ends in one of three ways: passed, a fresh slider for a new key, or stuck. If the key yields no
 * proof, body stays undefined, nothing is sent and the verdict is stuck.
 */
async function check(drag: Drag, key: string): Promise<void> {
  const proof = sliderPass(drag, key);
  // The stored id is empty when nobody was signed in at the time, so it is read once more before
  // sending.
  const body = proof && { account: (await userId) || (await readUserId()), sliderPass: proof };
  // A refusal has to come back as a reply, because it may carry the next key.
  const reply = body && (await newDataRequest(api.checkhuakuai, { body, auth: false, refused: "return" }));
  if (!reply) verdict.value = "stuck";
  else if (reply.success) verdict.value = "passed";
  else if (challengeKey(reply)) setChallenge(challengeKey(reply));
  else verdict.value = "stuck";
}

export function Redemption({ onUnanswered }: { onUnanswered: () => void }) {
  const open = challenge.value;
  // After a pass the slider stays in place with its success text, while the form is no longer
  // held.
  const passed = verdict.value === "passed";
  return (
    <section class="redemption">
      <PromoCodeForm
        t={t}
        label={t.input_code}
        held={open !== undefined && !passed}
        onChallenge={setChallenge}
        onRedeem={() => app.reload()}
        onUnanswered={onUnanswered}
      />
      {open && (
        <DragVerify
          key={open}
          knob={48}
          label={t.tuoHuakuai}
          passed={passed ? t.huakuaiSuss : undefined}
          onComplete={(drag) => check(drag, open.key)}
        />
      )}
      {verdict.value === "stuck" && <Retry onAgain={() => setChallenge(undefined)}>{fixed.check_failed}</Retry>}
    </section>
  );
}

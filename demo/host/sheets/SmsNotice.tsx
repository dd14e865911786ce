/** An SMS as the phone's system shows it: at the top of the screen, until it is tapped or has been there long enough. */
import { signal } from "@preact/signals";
import { getvalidatecode } from "../../../widget/script/backend/endpoints";
import { tellBackend } from "../backend";
import "./SmsNotice.css";

const shownFor = 20_000;
const code = signal("");
let timer: ReturnType<typeof setTimeout> | undefined;

function dismiss(): void {
  code.value = "";
}

async function receive(): Promise<void> {
  const [newest] = await tellBackend("sms", {});
  if (!newest) return;
  code.value = newest;
  clearTimeout(timer);
  timer = setTimeout(dismiss, shownFor);
}

// The demo has no mobile network. The module's requests leave from this document: after one for a code, the phone looks.
new PerformanceObserver((requests) => {
  if (requests.getEntries().some(({ name }) => name.endsWith(getvalidatecode.path))) void receive();
}).observe({ type: "resource" });

export const SmsNotice = () => (
  <div class="sms-notice" aria-live="polite">
    {code.value && (
      <button type="button" onClick={dismiss}>
        <b>СМС от ZELVAN</b> Ваш код: {code.value}. Никому его не сообщайте.
      </button>
    )}
  </div>
);

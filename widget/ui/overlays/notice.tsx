/** Notices that a page's own script brings up, one at a time: another one takes its place. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/dialogs";
import { SafeHtml } from "../SafeHtml";
import { MessageDialog } from "./MessageDialog";

const place = document.createElement("div");

function close(): void {
  render(null, place);
  place.remove();
}

function show(notice: preact.ComponentChild): void {
  document.body.append(place);
  render(notice, place);
}

/** A message from outside, which may carry simple markup. Only its button closes it. */
export function openBigPop(title: string, message: string): void {
  show(
    <MessageDialog
      title={title && <SafeHtml html={title} />}
      text={<SafeHtml html={message} />}
      buttons={[{ text: t.ok, onClick: close }]}
    />,
  );
}

interface CourierCall {
  text: string;
  /** Comes right before the link. */
  more: string;
  link: string;
  helpUrl: string;
  courierUrl: string;
}

/** Before the customer leaves for the carrier's page: what will be asked there, and where to read about it. */
export function openCallCourierPop({ text, more, link, helpUrl, courierUrl }: CourierCall): void {
  const goOn = (go?: () => void) => () => {
    go?.();
    close();
  };
  show(
    <MessageDialog
      text={
        <>
          <p>{text}</p>
          <p>
            {more}
            <button
              type="button"
              class="link"
              onClick={goOn(() => app.host("goMenu", { title: "FAQs", url: helpUrl }))}
            >
              {link}
            </button>
          </p>
        </>
      }
      buttons={[
        { text: t.confirm, onClick: goOn(() => app.host("openNativeBrowser", { url: courierUrl })) },
        { text: t.cancel, onClick: goOn() },
      ]}
    />,
  );
}

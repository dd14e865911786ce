/** A sample of the kinds of mail. The customer's real messages are a screen of the host. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/member";
import "./my_mail.css";

/**
 * These kinds get plain rows that cannot be tapped, each with the text for no mail. The titles are
 * also the rows' keys, so they must differ.
 */
const otherKinds = [t.mail_account, t.mail_orders, t.mail_goods, t.mail_offers, t.mail_answers];

/**
 * A fragment without a wrapper, so that the same content fits both the button of the first row and
 * the plain rows below it.
 */
const Kind = ({ title, preview }: { title: string; preview: string }) => (
  <>
    <svg viewBox="0 0 24 24" aria-hidden="true">
      <path d="M3 6h18v12H3zm0 0 9 7 9-7" />
    </svg>
    <span class="kind">
      {title}
      <span class="quiet">{preview}</span>
    </span>
  </>
);

render(
  <main class="card">
    <button type="button" class="row" onClick={() => app.open("my_mail_details_win", { name: "pageparamname" })}>
      <Kind title={t.mail_system} preview={t.sample_preview} />
    </button>
    {otherKinds.map((title) => (
      <div key={title} class="row">
        <Kind title={title} preview={t.no_mail} />
      </div>
    ))}
  </main>,
  document.body,
);

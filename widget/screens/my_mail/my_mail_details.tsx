/** A sample of the shop's notices; no service stands behind it. */
import { render } from "preact";
import "../../script/app";
import { t } from "../../script/texts/fixed/member";

render(
  <main>
    {t.sample_notices.map(({ title, text }) => (
      <article key={title} class="card">
        <h2 class="heading">{title}</h2>
        <p class="quiet">{text}</p>
      </article>
    ))}
  </main>,
  document.body,
);

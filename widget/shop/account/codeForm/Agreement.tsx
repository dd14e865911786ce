/*
 * Shows the checkbox for the terms and the privacy policy, and a warning for as long as it is
 * unticked. The parent holds the answer; both links open through the host.
 */
import { openInHost } from "../../../script/host";
import { settings } from "../../../script/settings";
import { t } from "../../../script/texts/fixed/login";
import { t as member } from "../../../script/texts/fixed/member";

function WebPage({ path, children }: { path: string; children: string }) {
  // The paths come without a leading slash, so the setting has to end in one.
  const webUrl = settings.SHOP_SERVER_H5 + path;
  const open = (event: Event) => {
    // Keeps the page with its half-filled form in place, as the link would otherwise navigate away
    // from it.
    event.preventDefault();
    openInHost(webUrl, member.brand);
  };
  return (
    <a href={webUrl} onClick={open}>
      {children}
    </a>
  );
}

/** What a newcomer agrees to by registering. */
export function Agreement({ agreed, onChange }: { agreed: boolean; onChange: (agreed: boolean) => void }) {
  return (
    <>
      <label class="agreement quiet">
        <input type="checkbox" checked={agreed} onChange={({ currentTarget }) => onChange(currentTarget.checked)} />
        <span>
          {t.agree} <WebPage path="home/site_app_tnc">{t.terms}</WebPage> {t.and}{" "}
          <WebPage path="home/privacy_policy">{t.privacy}</WebPage>
        </span>
      </label>
      {!agreed && (
        <p class="wrong" role="alert">
          {t.agreement_missing}
        </p>
      )}
    </>
  );
}

/*
 * Draws the shared member card with `twice` set and a hint.
 */
import { render } from "preact";
import { t } from "../../script/texts/ru_RU/member_numcard";
import { MemberCard } from "../../shop/account/MemberCard";

render(<MemberCard twice hint={t.show_code} />, document.body);

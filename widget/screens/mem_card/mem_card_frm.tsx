/*
 * Draws the shared member card, without options, as the page's body.
 */
import { render } from "preact";
import { MemberCard } from "../../shop/account/MemberCard";

render(<MemberCard />, document.body);

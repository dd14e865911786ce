/*
 * Shows the shared code form in its sign-in flow, with the phone number from the page's
 * parameters.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { CodeForm } from "../../shop/account/codeForm/CodeForm";

render(<CodeForm flow="signIn" phoneNum={app.params("login_cmc_win").phoneNum} />, document.body);

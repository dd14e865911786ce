/*
 * Renders the code form in its register flow with the phone number handed to the window.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { CodeForm } from "../../shop/account/codeForm/CodeForm";

render(<CodeForm flow="register" phoneNum={app.params("register_win").phoneNum} />, document.body);

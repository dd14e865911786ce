/*
 * Runs the code form's recovery flow with the phone number given to the window.
 */
import { render } from "preact";
import { app } from "../../script/app";
import { CodeForm } from "../../shop/account/codeForm/CodeForm";

render(<CodeForm flow="recovery" phoneNum={app.params("forgetpswd_win").phoneNum} />, document.body);

import { app } from "../../script/app";

/** Takes the focus from the field that has it, which closes the keyboard. Not every device does so at a tap on a button. */
export function leaveField(): void {
  const field = document.activeElement;
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) field.blur();
}

/** Android's back key closes the keyboard and leaves the customer in the field. Here that ends the typing. */
export const leaveWithKeyboard = () =>
  app.on("keyboard", (height) => height === 0 && app.device.system === "android" && leaveField());

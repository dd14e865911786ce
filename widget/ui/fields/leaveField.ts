/** Takes the focus from the field that has it, which closes the keyboard. Not every device does so at a tap on a button. */
export function leaveField(): void {
  const field = document.activeElement;
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) field.blur();
}

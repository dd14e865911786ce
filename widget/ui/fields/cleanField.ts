/** Takes out of a field what may not stand there, and leaves the caret where the customer is typing. */
export function cleanField(field: HTMLInputElement | HTMLTextAreaElement, clean: (text: string) => string): void {
  const cleaned = clean(field.value);
  if (cleaned === field.value) return;
  const typedSoFar = field.value.slice(0, field.selectionEnd ?? undefined);
  // A new value puts the caret at the end. That suits a phone number, whose "+7" nothing may be typed into.
  field.value = cleaned;
  if (field.inputMode === "tel") return;
  const caret = clean(typedSoFar).length;
  field.setSelectionRange(caret, caret);
}

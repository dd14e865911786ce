/** Takes out of a field what may not stand there, and leaves the caret where the customer is typing. */
export function cleanField(field: HTMLInputElement | HTMLTextAreaElement, clean: (text: string) => string): void {
  const cleaned = clean(field.value);
  if (cleaned === field.value) return;
  const typedSoFar = field.value.slice(0, field.selectionEnd ?? undefined);
  field.value = cleaned;
  const caret = clean(typedSoFar).length;
  field.setSelectionRange(caret, caret);
}

/**
 * Takes out of a field what may not stand there, and leaves the caret where the customer is typing. What is more than
 * `max` then goes from what was just put in: the rest of the field stays.
 */
export function cleanField(
  field: HTMLInputElement | HTMLTextAreaElement,
  clean: (text: string) => string,
  max = Infinity,
): void {
  const cleaned = clean(field.value);
  const typedSoFar = clean(field.value.slice(0, field.selectionEnd ?? undefined)).length;
  const caret = typedSoFar - Math.min(Math.max(cleaned.length - max, 0), typedSoFar);
  const kept = cleaned.slice(0, caret) + cleaned.slice(typedSoFar);
  if (kept === field.value) return;
  field.value = kept;
  field.setSelectionRange(caret, caret);
}

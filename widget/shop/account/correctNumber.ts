import { afterTyping } from "./phone";

/** Puts a phone field right after every input; `shown` is what stood in it before. */
export function correctNumber(input: HTMLInputElement, shown: string, write: (plain: string) => string): void {
  const { text, caret } = afterTyping(
    shown,
    { text: input.value, caret: input.selectionEnd ?? input.value.length },
    write,
  );
  if (text === input.value) return;
  input.value = text;
  input.setSelectionRange(caret, caret);
}

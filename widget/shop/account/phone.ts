/** A Russian phone number: its ten digits inside the module, brackets and hyphens on the screen, "+7" on the way out. */

/** Ten digits that begin with 89 or 79 are a mobile number with the country's prefix that still lacks its last digit. */
const complete = /^(?![78]9)\d{10}$/;
const prefix = /^[78](?=[3-9]\d{9}$)/;
const foreign = /^\+(?!7)/;

/** The digits of what was typed or pasted, without "+7", "8" or "7" before the number. They need not be a whole one. */
export function plainNumber(typed: string): string {
  return typed
    .replace(/[^+\d]/g, "")
    .replace(/^(\+7)+/, "")
    .replaceAll("+", "")
    .replace(prefix, "");
}

export const isPhoneNumber = (plain: string) => complete.test(plain);
export const isTooLong = (plain: string) => plain.length > 10;

/** "9123456789" → "(912) 345-67-89"; anything else stays as it is. */
export function displayNumber(plain: string): string {
  if (!isPhoneNumber(plain)) return plain;
  return `(${plain.slice(0, 3)}) ${plain.slice(3, 6)}-${plain.slice(6, 8)}-${plain.slice(8)}`;
}

export const wireNumber = (plain: string) => `+7${plain}`;
export const isWireNumber = (text: string) => text.startsWith("+7") && isPhoneNumber(plainNumber(text));

/** A stored number as it goes out today: older ones may lack "+7" or have a hyphen after it. A foreign one stays. */
export function usualNumber(stored: string): string {
  const plain = plainNumber(stored);
  return isPhoneNumber(plain) && !foreign.test(stored) ? wireNumber(plain) : stored;
}

export interface Typed {
  text: string;
  caret: number;
}

/** A complete number takes no further digit, unless one at its end shows that the first was the country's prefix. */
function isOneTooMany(before: string, { text, caret }: Typed): boolean {
  const oneMore = text.slice(0, caret - 1) + text.slice(caret) === before;
  const showsPrefix = caret === text.length && isPhoneNumber(plainNumber(text));
  return oneMore && isPhoneNumber(plainNumber(before)) && !showsPrefix;
}

function caretAfter(digits: number, shown: string, start: number): number {
  let place = start;
  for (let left = digits; left > 0 && place < shown.length; place++) {
    if (/\d/.test(shown.charAt(place))) left--;
  }
  return place;
}

/** What becomes of a phone field once something was typed, pasted or deleted in it; `write` is how it shows a number. */
export function afterTyping(before: string, typed: Typed, write: (plain: string) => string): Typed {
  const { text, caret } = typed;
  if (isOneTooMany(before, typed)) return { text: before, caret: caret - 1 };
  const own = write("");
  // Without one of its digits a foreign number could pass for a Russian one.
  if (foreign.test(before) && text.startsWith(before.slice(0, 2))) return { text: own, caret: own.length };

  // The caret may have stood before or within the field's own "+7".
  const behind = text.slice(caret);
  const digits = before.startsWith(own) ? before.slice(own.length) : before;
  const kept = before.endsWith(behind) && behind.length > digits.length ? digits : behind;
  const plain = plainNumber(text.slice(0, caret) + kept);
  const shown = write(plain);
  return { text: shown, caret: caretAfter(plain.length - kept.replace(/\D/g, "").length, shown, own.length) };
}

/** A Russian phone number: its ten digits inside the module, brackets and hyphens on the screen, "+7" on the way out. */
const separators = /[()（）"\s-]/g;
const national = /^\d{10}$/;
/** What a phone field holds at the most; a number has ten. */
export const longestNumber = 18;

/** What was typed or pasted, without "+7" and separators. It need not be a number. */
export function plainNumber(typed: string): string {
  const text = typed.replace(/\s/g, "");
  return (text.length > 3 && text.startsWith("+7") ? text.slice(2) : text).replace(separators, "");
}

export const isPhoneNumber = (plain: string) => national.test(plain);

/** "9123456789" → "(912) 345-67-89"; anything else stays as it is. */
export function displayNumber(plain: string): string {
  if (!isPhoneNumber(plain)) return plain;
  return `(${plain.slice(0, 3)}) ${plain.slice(3, 6)}-${plain.slice(6, 8)}-${plain.slice(8)}`;
}

export const wireNumber = (plain: string) => `+7${plain}`;

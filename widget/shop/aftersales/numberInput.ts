/** What the fields for a quantity and an amount keep of what is typed. */

export const leadingDigits = (typed: string): string => /^\d*/.exec(typed)?.[0] ?? "";

/** Digits and one decimal point, which does not stand first. The Russian keypad has a comma for it. */
export function onlyNumber(typed: string): string {
  const [whole = "", ...fraction] = typed
    .replaceAll(",", ".")
    .replace(/[^\d.]/g, "")
    .replace(/^\.+/, "")
    .split(".");
  return fraction.length > 0 ? `${whole}.${fraction.join("")}` : whole;
}

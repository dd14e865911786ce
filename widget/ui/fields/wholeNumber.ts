/**
 * What a field for a whole number keeps of a text. A comma or point stays in sight with what follows it: if it vanished
 * at its key, "1,5" would become 15.
 */
export const typedNumber = (text: string): string => /^\d*(?:[.,]\d*)?/.exec(withoutBlanks(text))?.[0] ?? "";

/** The digits that count, or none: "1 500" is "1500", and a comma or point ends the number. */
export const wholeNumber = (text: string): string => /^\d*/.exec(withoutBlanks(text))?.[0] ?? "";

const withoutBlanks = (text: string) => text.replace(/\s/g, "");

/** Keyboards and copied texts bring dashes of every length where a hyphen is meant. */
export const plainDashes = (text: string): string => text.replace(/[\u2010-\u2015\u2212]/g, "-");

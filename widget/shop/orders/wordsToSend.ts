/** An order's number as it is read out or copied, "№ 61-0000-0008", is looked for by its digits; other words as typed. */
export const wordsToSend = (typed: string): string => (/^[№\s\d-]*$/.test(typed) ? typed.replace(/\D/g, "") : typed);

/** What is claimed of a shipped line: goods and money back ("return"), or the money alone ("refund"). */
export type ClaimKind = "return" | "refund";

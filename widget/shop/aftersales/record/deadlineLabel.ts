import { t } from "../../../script/texts/fixed/returns";

/** `expired` says that the time is over, which is not so while the deadline lies ahead. */
export const deadlineLabel = (at: number, expired: string, until = t.valid_until): string =>
  at > Date.now() ? until : expired;

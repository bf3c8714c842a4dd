/** One session a week. */
export const UNLIMITED_SESSIONS_ANNUAL_AMOUNT = 52;
/** An older mark for the same. */
export const UNLIMITED_SESSIONS_ANNUAL_AMOUNT_DEPRECATED = -1;

type Amount = number | null | undefined;

/** What a person was granted takes the place of their organisation's amount, unless it is 0. */
export const hasUnlimitedSessions = (organisationAmount: Amount, personalAmount: Amount) => {
  const limit = personalAmount || organisationAmount;
  return limit === UNLIMITED_SESSIONS_ANNUAL_AMOUNT || limit === UNLIMITED_SESSIONS_ANNUAL_AMOUNT_DEPRECATED;
};

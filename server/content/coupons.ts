/** What a code takes off the fee of a session, in paise. */
export const COUPONS: Record<string, { offCents: number }> = {
  FIRST500: { offCents: 50_000 },
};

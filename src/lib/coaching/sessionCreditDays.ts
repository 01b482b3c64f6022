/** So long a credit for a cancelled session can pay for another one. */
export const SESSION_CREDIT_VALIDITY_DAYS = 90;

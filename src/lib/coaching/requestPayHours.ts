/** So long a member whose request was accepted has to book before it ends by itself. */
export const REQUEST_PAY_HOURS = 48;

/** So long a professional has to answer a request before it ends by itself. */
export const REQUEST_REPLY_HOURS = 48;

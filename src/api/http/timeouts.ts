/** For what takes a slow connection a while to send, or the server to answer: a route, a photo, an AI's answer, a payment. */
export const LONG_TIMEOUT = { timeout: 60_000 };

/** For megabytes: a village's connection needs minutes, but a dead one must not keep them from being asked for again. */
export const LONGEST_TIMEOUT = { timeout: 5 * 60_000 };

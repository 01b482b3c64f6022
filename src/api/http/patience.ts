/**
 * For requests that a member waits for. On a dead connection one can hang for ever, and with it the button that sent it
 * and every change behind it.
 */
export const PATIENCE = { timeout: 20_000 };

/** The same for what takes a slow connection a while to send, such as a route or a month of readings. */
export const LONG_PATIENCE = { timeout: 60_000 };

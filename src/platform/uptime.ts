/** For how many milliseconds the phone has been awake since it was started; null where that isn't known. */
export type Uptime = () => number | null;

/** React Native counts from the start of the phone, where a browser counts from that of the page. */
export const uptime: Uptime = () => performance.now();

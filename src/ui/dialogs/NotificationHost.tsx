/** The phone shows notifications by itself; the browser's twin of this file shows them there. */
export const NotificationHost = () => null;

/** The phone draws its own dialogs; the browser's twin of this file draws them there. */
export const DialogHost = () => null;

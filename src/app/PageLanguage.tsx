/** Draws nothing. Says what language the texts are in; a phone's screen reader finds out by itself. */
export const PageLanguage = () => null;

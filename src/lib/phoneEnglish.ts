/**
 * For times and numbers that every language of the app writes as English does: the phone's own locale, or India's English where
 * the phone speaks another language, whose digits and names would stand beside the app's.
 */
export const phoneEnglish = new Intl.DateTimeFormat().resolvedOptions().locale.startsWith('en')
  ? undefined
  : 'en-IN';

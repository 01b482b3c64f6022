/** Whatever the machine speaks that runs the tests. */
export const phoneEnglish = 'en-US';

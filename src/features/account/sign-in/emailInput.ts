/** What the keyboard and a password manager have to know of an email address. */
export const emailInput = {
  inputMode: 'email',
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'username',
} as const;

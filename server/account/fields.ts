import * as v from 'valibot';
import { MIN_PASSWORD_LENGTH } from '../../src/lib/account/minPasswordLength';
import { text } from '../frame/schemas';

const required = (sentence: string) => v.string(sentence);

/** Permits addresses in every script, India has them, but nothing that could break out of a mail's header. */
const ADDRESS = /^[^\s\p{C}@<>()[\]\\,;:"]+@[^\s\p{C}@<>()[\]\\,;:"]+\.[^\s\p{C}@<>()[\]\\,;:".]+$/u;
const emailSentence = 'Enter a valid email address.';

export const email = v.pipe(
  required(emailSentence),
  v.trim(),
  v.toLowerCase(),
  v.maxLength(254, emailSentence),
  v.regex(ADDRESS, emailSentence),
);

const LONGEST_PASSWORD = 1000;
/** One to compare with, not to judge. */
export const typedPassword = text(LONGEST_PASSWORD);
export const typedEmail = v.pipe(text(254), v.trim(), v.toLowerCase());
/** From an authenticator app, or a recovery code. */
export const typedCode = text(100);

export const newPassword = v.pipe(
  required('Enter a password.'),
  v.minLength(MIN_PASSWORD_LENGTH, `Use at least ${MIN_PASSWORD_LENGTH} characters.`),
  v.maxLength(LONGEST_PASSWORD, 'This password is too long.'),
);

export const fullName = v.pipe(
  required('Enter your name.'),
  v.trim(),
  v.nonEmpty('Enter your name.'),
  v.maxLength(100, 'A name has at most 100 characters.'),
);

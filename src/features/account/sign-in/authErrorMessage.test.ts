import { ApiRequestError } from '../../../api/http/errors';
import { authErrorMessage } from './authErrorMessage';

const refused = (status: number, error?: { code?: string; message?: string; details?: unknown }) =>
  new ApiRequestError(
    { method: 'POST', path: '/auth/login', options: {} },
    { response: { status, data: error ? { error } : '<html>' } },
  );
const noAnswer = new ApiRequestError(
  { method: 'POST', path: '/auth/login', options: {} },
  { code: 'ECONNABORTED' },
);
const invalid = (fieldErrors: unknown) =>
  refused(422, { code: 'validation_error', message: 'Look again.', details: { fieldErrors } });

const GENERIC = 'Something went wrong. Please try again.';
const TROUBLE = 'Quvera is having trouble right now. Please try again in a few minutes.';
const TOO_MANY = 'Too many attempts. Wait a few minutes and try again.';

test.each<[string, unknown, string, string]>([
  ['a fault of the app', new TypeError('x'), GENERIC, GENERIC],
  [
    'no answer',
    noAnswer,
    "Can't reach Quvera right now. Check your connection and try again.",
    "Can't reach Quvera right now. Check your connection and try again.",
  ],
  ['429 before all else', refused(429, { code: 'invalid_credentials' }), TOO_MANY, TOO_MANY],
  ['500 with a code', refused(500, { code: 'email_taken', message: 'x' }), TROUBLE, TROUBLE],
  ['no code', refused(422), TROUBLE, TROUBLE],
  [
    'wrong password',
    refused(401, { code: 'invalid_credentials', message: 'No.' }),
    'Incorrect email or password.',
    'No.',
  ],
  [
    'known address',
    refused(409, { code: 'email_taken' }),
    GENERIC,
    'An account with this email already exists. Log in instead.',
  ],
  [
    'the first field with a text',
    invalid({ fullName: [], email: ['Odd.', 'x'] }),
    'Email: Odd.',
    'Email: Odd.',
  ],
  ['an unknown field', invalid({ phone: ['Too short.'] }), 'phone: Too short.', 'phone: Too short.'],
  ['no field', invalid(undefined), 'Look again.', 'Look again.'],
])('%s', (_, failure, atLogin, atSignup) => {
  expect(authErrorMessage(failure, 'login')).toBe(atLogin);
  expect(authErrorMessage(failure, 'signup')).toBe(atSignup);
});

import {
  ApiRequestError,
  extractErrorCode,
  extractErrorDetails,
  extractErrorMessage,
  isOutcomeUnknown,
} from './errors';

const failed = (status: number, data: unknown) =>
  new ApiRequestError({ method: 'POST', path: '/auth/signup', options: {} }, { response: { status, data } });
const details = { fieldErrors: { email: ['Not an address.'] } };

test.each([
  [
    'an envelope',
    failed(422, { error: { code: 'validation_error', message: 'Check the form.', details } }),
    ['validation_error', details, 'Check the form.'],
  ],
  ['an empty message', failed(409, { error: { message: '' } }), [undefined, undefined, '']],
  [
    'fields of another type',
    failed(400, { error: { code: 7, message: {} } }),
    [undefined, undefined, 'Sorry'],
  ],
  ['a page', failed(404, '<html>'), [undefined, undefined, 'Sorry']],
  [
    'no answer',
    new ApiRequestError({ method: 'GET', path: '/', options: {} }, { code: 'ERR_NETWORK' }),
    [undefined, undefined, 'Sorry'],
  ],
  [
    'an error that only looks like one',
    { response: { data: { error: { code: 'x', message: 'y' } } } },
    [undefined, undefined, 'Sorry'],
  ],
])('%s', (_name, error, expected) => {
  expect([extractErrorCode(error), extractErrorDetails(error), extractErrorMessage(error, 'Sorry')]).toEqual(
    expected,
  );
});

const POST = { method: 'POST', options: {} } as const;
const LOST = { code: 'ERR_NETWORK' } as const;
const NOT_RENEWED = {
  response: { status: 401, data: { error: { code: 'unauthorized', message: 'Please sign in again.' } } },
  reason: 'refresh failed',
} as const;
const ADVICE = 'check your connection and try again.';

test.each([
  ['/users/me', `Account: ${ADVICE}`],
  ['/users/me/password', `Password: ${ADVICE}`],
  ['/users/merits', `Account: ${ADVICE}`],
  ['/coaching/bookings/b1/cancel', `Session: ${ADVICE}`],
])('of a change to %s that may be done nothing says that it is not', (path, text) => {
  for (const failure of [LOST, NOT_RENEWED, { response: { status: 502, data: null } }]) {
    const error = new ApiRequestError({ ...POST, path }, failure);
    expect([isOutcomeUnknown(error), extractErrorMessage(error, 'Not done')]).toEqual([true, text]);
  }
});

test('a refusal, an answer of the server and a lost question keep their words', () => {
  const wordsOf = (error: unknown) => extractErrorMessage(error, 'Not done');
  const path = '/food-estimates';
  expect(wordsOf(new ApiRequestError({ ...POST, path, options: { changesNothing: true } }, LOST))).toBe(
    'Not done',
  );
  expect(wordsOf(new ApiRequestError({ ...POST, path }, { response: { status: 404, data: '' } }))).toBe(
    'Not done',
  );
  expect(wordsOf(failed(500, { error: { message: 'Our fault.' } }))).toBe('Our fault.');
});

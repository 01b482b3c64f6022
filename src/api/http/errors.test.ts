import { ApiRequestError } from './client';
import { extractErrorCode, extractErrorDetails, extractErrorMessage } from './errors';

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
    'a change that may be done',
    failed(502, null),
    [undefined, undefined, 'Check your connection and try again.'],
  ],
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

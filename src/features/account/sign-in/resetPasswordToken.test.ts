import { parseResetPasswordToken } from './resetPasswordToken';

test.each([
  ['https://quvera.example/reset-password?token=%20a%2Bb%20', 'a+b'],
  ['http://localhost:4000/reset-password?x=1&token=ab#part', 'ab'],
  ['quvera://reset-password?token=ab', 'ab'],
  ['quvera://app/reset-password?token=ab', 'ab'],

  ['https://quvera.example/reset-password/extra?token=ab', null],
  ['https://quvera.example/reset-password/?token=ab', null],
  ['https://reset-password/?token=ab', null],
  ['https://quvera.example/reset-password?token=%20', null],
  ['https://quvera.example/reset-password', null],
  ['reset-password?token=ab', null],
  [null, null],
])('%s gives %s', (link, token) => expect(parseResetPasswordToken(link)).toBe(token));

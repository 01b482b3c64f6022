import { startFakeServer, stopFakeServer } from '../http/fakeServer';
import { signupRequest } from './auth';

afterEach(stopFakeServer);

test('sign-up sends an invitation only when there is one', async () => {
  const sent = startFakeServer(() => [200, {}]);
  const member = { fullName: 'Ravi', email: 'ravi@quvera.example', password: ' x ' };
  await signupRequest({ ...member, referralCode: '  ', acquisitionContext: null });
  await signupRequest({ ...member, referralCode: ' ASHA7 ', acquisitionContext: 'gym:X1' });
  expect(sent.map(({ body }) => body)).toEqual([
    member,
    { ...member, referralCode: 'ASHA7', acquisitionContext: 'gym:X1' },
  ]);
});

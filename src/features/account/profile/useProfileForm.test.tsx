import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { updateProfile } from '../../../api/account/account';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { useAuth } from '../../../auth/AuthProvider';
import { onPhone } from '../../../ui/onPhone';
import { useProfileForm } from './useProfileForm';

jest.mock('../../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

afterEach(stopFakeServer);

test.each([
  ['+91 98765 43211 ', { phone: '+91 98765 43211' }],
  ['', { phone: null }],
  [' ', { phone: null }],
])('a number that reads %j is saved as %j', async (typed, saved) => {
  const user = { fullName: 'Asha', phone: '+91 98765 43210' };
  jest.mocked(useAuth).mockReturnValue({ user, updateProfile } as never);
  const sent = startFakeServer(() => [200, { user, onboardingProfile: {} }]);
  const cache = createTestCache();
  const onSaved = jest.fn();
  const { result: form } = renderHook(() => useProfileForm(onSaved), {
    wrapper: ({ children }: { children: ReactNode }) => onPhone(children, cache),
  });
  act(() => form.current.setPhone(typed));
  act(() => form.current.save());
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(sent.filter(({ line }) => line === 'PATCH /users/me').map(({ body }) => body)).toEqual([saved]);
});

import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { queryClient } from '../../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { AuthProvider, useAuth } from '../../auth/AuthProvider';
import { MyAvatar } from './MyAvatar';

let auth: ReturnType<typeof useAuth>;
const Member = () => {
  auth = useAuth();
  return <MyAvatar name="Asha Rao" busy={auth.isAuthenticated} />;
};

afterEach(() => {
  stopFakeServer();
  queryClient.clear();
});

test("the picture is the signed-in member's, and nobody's before", async () => {
  const imageData = 'data:image/jpeg;base64,/9j/';
  const sent = startFakeServer(({ line }) =>
    line.endsWith('/photo')
      ? [200, { photo: { imageData } }]
      : [
          200,
          {
            user: { id: 'asha' },
            onboardingCompleted: true,
            tokens: { accessToken: 'a', refreshToken: 'r' },
          },
        ],
  );
  render(
    <QueryClientProvider client={queryClient}>
      <AuthProvider tasks={[]}>
        <Member />
      </AuthProvider>
    </QueryClientProvider>,
  );
  await waitFor(() => expect(auth.isLoading).toBe(false));
  expect(screen.getByText('AR')).toBeTruthy();
  expect(sent).toEqual([]);

  await act(() => auth.login({ email: 'asha@quvera.example', password: 'x' }));
  await waitFor(() => expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: imageData }));
  expect(screen.getByLabelText('Saving photo')).toBeTruthy();
});

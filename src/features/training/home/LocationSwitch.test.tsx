import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { EquipmentContext } from '../../../api/account/onboarding';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { LocationSwitch } from './LocationSwitch';

afterEach(stopFakeServer);

test('no place is overwritten before it is known, and a change whose answer was lost is shown', async () => {
  let equipmentContext: EquipmentContext = 'home_bodyweight_only';
  const read = later<void>();
  const sent = startFakeServer(async ({ line, body }) => {
    if (line.startsWith('PATCH')) {
      ({ equipmentContext } = body as { equipmentContext: EquipmentContext });
      return 'no answer';
    }
    await read.promise;
    return [200, { onboardingProfile: { equipmentContext } }];
  });
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  render(
    <QueryClientProvider client={cache}>
      <LocationSwitch />
    </QueryClientProvider>,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  press('Home training');
  read.give();
  await screen.findByText('Plans use: Bodyweight only');
  press('Home training');
  expect(sent.map(({ line }) => line)).toEqual(['GET /users/me/onboarding']);

  press('Gym training');
  await screen.findByText('Plans use: Barbells, Dumbbells, Cables, Machines');
});

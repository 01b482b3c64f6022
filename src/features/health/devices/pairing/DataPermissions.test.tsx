import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { onPhone } from '../../../../ui/onPhone';
import { DataPermissions } from './DataPermissions';

afterEach(stopFakeServer);

test('a switch that could not be saved turns back, also when the next one is pressed at once', async () => {
  let permissions = ['steps', 'sleep'];
  const refusal = later<[number, object]>();
  startFakeServer(({ line, body }) => {
    if (line === 'GET /devices') return [200, { items: [{ id: 'watch', permissions }] }];
    const sent = body as { permissions: string[] };
    if (!sent.permissions.includes('steps')) return refusal.promise;
    ({ permissions } = sent);
    return [200, {}];
  });
  render(onPhone(<DataPermissions deviceId="watch" />, createTestCache()));
  const steps = () => screen.getByRole('switch', { name: /Steps/ });
  const sleep = () => screen.getByRole('switch', { name: /Sleep/ });
  await waitFor(() => expect(steps()).toBeEnabled());
  fireEvent.press(steps());
  fireEvent.press(sleep());
  await waitFor(() => expect(steps()).not.toBeChecked());
  expect(sleep()).not.toBeChecked();
  refusal.give([422, {}]);
  await waitFor(() => expect(permissions).toEqual(['steps']));
  await waitFor(() => expect(steps()).toBeChecked());
  expect(sleep()).not.toBeChecked();
});

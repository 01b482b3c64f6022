import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { onPhone } from '../../../../ui/onPhone';
import { DataPermissions } from './DataPermissions';

afterEach(stopFakeServer);

test('a switch that could not be saved turns back, and no other one, also where the list is not read again', async () => {
  let permissions = ['steps', 'sleep'];
  let isLost = false;
  const refusal = later<[number, object]>();
  startFakeServer(({ line, body }) => {
    if (line === 'GET /devices')
      return isLost ? 'no answer' : [200, { items: [{ id: 'watch', permissions }] }];
    const sent = body as { permissions: string[] };
    if (!sent.permissions.includes('steps')) return refusal.promise;
    ({ permissions } = sent);
    isLost = true;
    return [200, {}];
  });
  const cache = createTestCache();
  render(onPhone(<DataPermissions deviceId="watch" />, cache));
  const steps = () => screen.getByRole('switch', { name: /Steps/ });
  const sleep = () => screen.getByRole('switch', { name: /Sleep/ });
  await waitFor(() => expect(steps()).toBeEnabled());
  fireEvent.press(steps());
  fireEvent.press(sleep());
  await waitFor(() => expect(steps()).not.toBeChecked());
  expect(sleep()).not.toBeChecked();
  refusal.give([422, {}]);
  await waitFor(() => expect(permissions).toEqual(['steps']));
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  expect(steps()).toBeChecked();
  expect(sleep()).not.toBeChecked();
});

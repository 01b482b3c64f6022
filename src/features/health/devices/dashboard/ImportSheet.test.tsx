import { fireEvent, render, screen } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { onPhone } from '../../../../ui/onPhone';
import { ImportSheet, type SyncedDevice } from './ImportSheet';

afterEach(stopFakeServer);

test('values for a device that another phone has removed meanwhile are not dropped without a word', async () => {
  const message = "We couldn't find that device.";
  startFakeServer(() => [404, { error: { code: 'not_found', message } }]);
  const cache = createTestCache();
  const watch = { id: 'watch', name: 'A watch', permissions: ['steps'] } as SyncedDevice;
  const sheet = (devices: SyncedDevice[]) =>
    onPhone(<ImportSheet devices={devices} firstDeviceId="watch" visible onClose={() => {}} />, cache);
  render(sheet([watch]));
  fireEvent.changeText(screen.getByLabelText('Steps'), '4000');
  screen.rerender(sheet([]));
  fireEvent.press(screen.getByRole('button', { name: 'Import values' }));
  expect(await screen.findByText(message)).toBeOnTheScreen();
});

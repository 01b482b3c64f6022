import type { RecoverySummary } from '../../../api/health/recovery';
import { translate } from '../../../i18n/translate';
import { deviceLine, isWithoutDevice } from './deviceTexts';

type Device = NonNullable<RecoverySummary['device']>;
const PHONE: Device = {
  name: 'Health Connect',
  provider: 'health_connect',
  status: 'paired',
  lastSyncAt: null,
};

test.each<[string, Partial<Device>, string, boolean]>([
  ['by its own name', {}, 'Health Connect · Synced Never', false],
  ['through another', { name: 'A watch' }, 'A watch via Health Connect · Synced Never', false],
  ['in trouble', { status: 'error' }, 'Health Connect · Sync error', false],
  ['no longer connected', { status: 'disconnected' }, 'Health Connect · Synced Never', true],
])('a device %s', (_, part, line, isMissing) => {
  const device = { ...PHONE, ...part };
  expect(deviceLine(device, 'Never', translate)).toBe(line);
  expect(isWithoutDevice({ device, stress: null, insight: null })).toBe(isMissing);
});

test('only an answer can say that there is no device', () => {
  expect([undefined, { device: null, stress: null, insight: null }].map(isWithoutDevice)).toEqual([
    false,
    true,
  ]);
});

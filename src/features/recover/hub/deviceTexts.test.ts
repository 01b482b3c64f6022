import type { RecoverySummary } from '../../../api/recovery';
import { translate } from '../../../i18n/translate';
import { deviceLine, isWithoutDevice } from './deviceTexts';

type Device = NonNullable<RecoverySummary['device']>;
const PHONE: Device = {
  name: 'Health Connect',
  provider: 'health_connect',
  status: 'paired',
  lastSyncAt: null,
};

test.each<[string, Partial<Device> | null | undefined, string, boolean]>([
  ['by its own name', {}, 'Health Connect · Synced Never', false],
  ['through another', { name: 'A watch' }, 'A watch via Health Connect · Synced Never', false],
  ['in trouble', { status: 'error' }, 'Health Connect · Sync error', false],
  ['no longer connected', { status: 'disconnected' }, 'Health Connect · Synced Never', true],
  ['that is none', null, 'No synced device yet · Connect one', true],
  ['not known yet', undefined, 'No synced device yet · Connect one', false],
])('a device %s', (_, part, line, isMissing) => {
  const device = part && { ...PHONE, ...part };
  expect(deviceLine(device, translate)).toBe(line);
  const summary = device === undefined ? undefined : { device, stress: null, insight: null };
  expect(isWithoutDevice(summary)).toBe(isMissing);
});

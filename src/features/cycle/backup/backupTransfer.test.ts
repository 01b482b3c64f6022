import { addDays } from '../../../lib/dates/calendarDates';
import { setNow } from '../../../platform/clock.fake';
import {
  cachedFiles,
  resetFiles,
  setCanShare,
  setChosenFile,
  sharedFiles,
} from '../../../platform/files.fake';
import { emptyDoc, SYMPTOMS } from '../diary/cycleDoc';
import { pickBackupFile, shareBackup } from './backupTransfer';

const doc = emptyDoc('asha');
const share = (diary = doc, password = 'long enough', isThere = () => true) =>
  shareBackup(diary, password, 'Save it', isThere);

beforeEach(() => {
  resetFiles();
  setNow('2026-03-10T12:00:00');
});

test('one copy at most lies in the cache, and a failure leaves the good one there', async () => {
  cachedFiles.set('private-backup/earlier.json', '{}');
  setCanShare(false);
  expect(await share()).toBe('failed');
  setCanShare(true);
  expect(await share(doc, 'short')).toBe('failed');
  // Six years of full days with a note in Hindi are more than any phone reads back.
  const days = Array.from({ length: 2200 }, (_, day) => [
    addDays('2020-01-01', day),
    { flow: 'heavy', symptoms: [...SYMPTOMS], mood: 'low', note: 'द'.repeat(200) } as const,
  ]);
  expect(await share({ ...doc, days: Object.fromEntries(days) })).toBe('failed');
  expect([...cachedFiles.keys()]).toEqual(['private-backup/earlier.json']);

  expect(await share()).toBe('shared');
  const address = 'private-backup/quvera-private-backup-2026-03-10.json';
  expect([...cachedFiles.keys()]).toEqual([address]);
  expect(sharedFiles).toEqual([{ address, mimeType: 'application/json', title: 'Save it' }]);
});

test('a diary that was deleted while its file was made leaves none', async () => {
  expect(await share(doc, 'long enough', () => false)).toBe('failed');
  expect([[...cachedFiles.keys()], sharedFiles]).toEqual([[], []]);
});

test.each([
  ['nothing', null, { status: 'cancelled' }],
  ['a file', { name: 'a.json', text: '{}' }, { status: 'picked', name: 'a.json', text: '{}' }],
  ['a file that is too long', { name: 'a.json', text: ' '.repeat(2_000_001) }, { status: 'unreadable' }],
  ['a file that fails', new Error('gone'), { status: 'unreadable' }],
])('choosing %s', async (_, choice, result) => {
  setChosenFile(choice);
  expect(await pickBackupFile()).toEqual(result);
});

import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { cachedFiles, resetFiles, setCanShare, sharedFiles } from '../../../../platform/files.fake';
import { downloadDataExport } from './downloadDataExport';
import { clearExportCopies } from './exportCopies';

beforeEach(() => {
  resetFiles();
  startFakeServer(() => [200, 'PK']);
});
afterEach(stopFakeServer);

const download = (name: string, isAwaited = true) => downloadDataExport('one', name, () => isAwaited);

test('the phone holds one copy at most, as it came, until its member goes', async () => {
  expect(await download('a.zip')).toBe(true);
  expect(await download('b.zip')).toBe(true);
  expect([...cachedFiles]).toEqual([['data-export/b.zip', new TextEncoder().encode('PK')]]);
  expect(sharedFiles.map(({ address }) => address)).toEqual(['data-export/a.zip', 'data-export/b.zip']);
  await clearExportCopies();
  expect(cachedFiles.size).toBe(0);

  expect(await download('c.zip', false)).toBe(true);
  expect([cachedFiles.size, sharedFiles.length]).toEqual([0, 2]);
  setCanShare(false);
  expect(await download('d.zip')).toBe(false);
});

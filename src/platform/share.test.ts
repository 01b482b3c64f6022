import { Share } from 'react-native';
import { cachedFiles, resetFiles, sharedFiles } from './files.fake';

const { shareCsv } = jest.requireActual<typeof import('./share')>('./share.ts');

test('a table that is too long to be handed over as a text goes as a file', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  await shareCsv('short.csv', 'date,workout');
  expect(share).toHaveBeenCalledWith({ title: 'short.csv', message: 'date,workout' }, expect.anything());
  const years = '2026-05-01,Legs,Strength,completed,45,12,2450.6\n'.repeat(4000);
  expect(await shareCsv('long.csv', years)).toBe(true);
  expect(share).toHaveBeenCalledTimes(1);
  expect(sharedFiles.map(({ address }) => cachedFiles.get(address))).toEqual([`\uFEFF${years}`]);
  resetFiles();
});

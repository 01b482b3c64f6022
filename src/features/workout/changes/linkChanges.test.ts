import { linkChanges } from './linkChanges';

/** Rows as their id, with the letter of their superset. */
const list = (...rows: string[]) => rows.map((row) => ({ id: row[0] ?? '', supersetGroup: row[1] ?? null }));
const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

test.each([
  ['a later partner comes after it', list('a', 'b', 'c', 'd'), 'b', 'd', 'A', 2],
  ['an earlier one, too', list('a', 'b', 'c', 'd'), 'c', 'a', 'A', 2],
  ['letters in use are passed over', list('a', 'b', 'cA', 'dA', 'eB'), 'a', 'b', 'C', 1],
  ['a letter that is free again comes first', list('a', 'b', 'cB', 'dB'), 'a', 'b', 'A', 1],
])('%s', (_, rows, current, partner, supersetGroup, order) => {
  expect(linkChanges(rows, current, partner)).toEqual([
    { rowId: current, change: { supersetGroup } },
    { rowId: partner, change: { supersetGroup, order } },
  ]);
});

test.each([
  ['is gone', list('a', 'c')],
  ['was linked in the meantime', list('a', 'bA', 'cA')],
  ['finds no letter', [...list('a', 'b'), ...letters.map((letter) => ({ id: '', supersetGroup: letter }))]],
])('a partner that %s is left alone', (_, rows) => expect(linkChanges(rows, 'a', 'b')).toEqual([]));

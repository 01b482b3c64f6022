import { emptyDoc } from './cycleDoc';
import { CHUNK_BYTES, createCycleStore, memberKey, splitBytes } from './cycleStore';

const key = memberKey('asha');
const phone = (entries: [string, string][] = []) => {
  const values = new Map(entries);
  let isFull = false;
  const store = createCycleStore({
    get: async (name) => values.get(name) ?? null,
    set: async (name, text) => void values.set(name, text),
    del: async (name) => {
      values.delete(name);
      if (isFull) throw new Error('Could not delete the item from SecureStore');
    },
  });
  const fill = () => {
    isFull = true;
  };
  return { store, fill, keys: () => [...values.keys()].map((name) => name.replace(key, '')).sort() };
};

test.each([
  ['exactly full', 'a'.repeat(1800), [1800]],
  ['one byte more', 'a'.repeat(1801), [1800, 1]],
  ['three bytes at the end', `${'a'.repeat(1799)}€`, [1799, 1]],
  ['an emoji at the end', `${'a'.repeat(1797)}🌷b`, [1797, 3]],
])('a text is cut between characters: %s', (_, text, lengths) => {
  const chunks = splitBytes(text, CHUNK_BYTES);
  expect(chunks.map((chunk) => chunk.length)).toEqual(lengths);
  expect(chunks.join('')).toBe(text);
});

test('saves take turns between two slots, under names that a vault takes', async () => {
  expect(memberKey('a.b:c')).toBe('quvera.cycle.v1.a.2eb.3ac');
  const { store, keys } = phone();
  const slots = [];
  for (let save = 0; save < 3; save += 1) {
    expect(await store.save('asha', emptyDoc('asha'))).toBe(true);
    // Waits until the former document is gone as well.
    await store.load('asha');
    slots.push(keys());
  }
  expect(slots).toEqual([
    ['.m', '.s0.0'],
    ['.m', '.s1.0'],
    ['.m', '.s0.0'],
  ]);
  expect(await store.load('asha')).toEqual({ status: 'ok', doc: emptyDoc('asha') });
});

test('a diary that finds no room on the disk is not saved, and the one before it stays', async () => {
  const { store, fill } = phone();
  const doc = emptyDoc('asha');
  expect(await store.save('asha', doc)).toBe(true);
  fill();
  expect(await store.save('asha', { ...doc, days: { '2026-05-04': { flow: 'light' } } })).toBe(false);
  expect(await store.load('asha')).toEqual({ status: 'ok', doc });
});

const text = JSON.stringify(emptyDoc('asha'));
test.each([
  ['nothing at all', [], 'empty'],
  ['a third slot', [['.m', '{"slot":2,"count":1}']], 'unreadable'],
  ['no chunks', [['.m', '{"slot":0,"count":0}']], 'unreadable'],
  ['a manifest that is none', [['.m', 'null']], 'unreadable'],
  [
    'a missing chunk',
    [
      ['.m', '{"slot":0,"count":2}'],
      ['.s0.0', text],
    ],
    'unreadable',
  ],
  [
    'half a document',
    [
      ['.m', '{"slot":0,"count":1}'],
      ['.s0.0', text.slice(9)],
    ],
    'unreadable',
  ],
  [
    "another member's",
    [
      ['.m', '{"slot":0,"count":1}'],
      ['.s0.0', text.replace('asha', 'meera')],
    ],
    'unreadable',
  ],
])('a phone that holds %s', async (_, entries, status) => {
  const { store } = phone(entries.map(([name, value]) => [`${key}${name}`, value!]));
  expect(await store.load('asha')).toEqual({ status });
});

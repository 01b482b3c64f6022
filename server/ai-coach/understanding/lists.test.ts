import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fromBytes, listAt, toBytes, toLists } from './lists';

test('lists come back from their bytes as they were, wherever those lie', () => {
  const kept = {
    name: 'पोहा',
    few: toLists([[1, 2, 3], [], [7]], Uint16Array),
    large: toLists([[70_000]], Uint32Array),
    odd: Float32Array.of(0.5, -1, 2),
    wide: Float64Array.of(Math.PI),
    places: new Map([['roti', 1]]),
    often: new Set(['hai']),
  };
  const bytes = Buffer.concat([Buffer.alloc(8), toBytes(kept)]).subarray(8);
  const back = fromBytes(bytes) as typeof kept;
  assert.deepEqual(back, kept);
  assert.deepEqual(
    [0, 1, 2].map((at) => [...listAt(back.few, at)]),
    [[1, 2, 3], [], [7]],
  );
});

test('what was cut short is refused, wherever that happened', () => {
  const bytes = toBytes({ places: new Map([['roti', 1]]), few: toLists([[1, 2, 3]], Uint16Array) });
  for (let length = 0; length < bytes.length; length += 1) {
    assert.throws(() => fromBytes(bytes.subarray(0, length)), `${length} of ${bytes.length}`);
  }
});

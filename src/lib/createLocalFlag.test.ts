import { keyValueStore, resetKeyValueStore } from '../platform/keyValueStore.fake';
import { createLocalFlag } from './createLocalFlag';

const settled = () => new Promise(setImmediate);

beforeEach(resetKeyValueStore);
afterEach(() => jest.restoreAllMocks());

test.each([
  ['1', true],
  ['0', false],
  ['true', undefined],
  [undefined, undefined],
])('a stored %p is read as %p', async (stored, expected) => {
  if (stored !== undefined) await keyValueStore.set('flag', stored);
  const flag = createLocalFlag('flag');
  const redraw = jest.fn();
  flag.subscribe(redraw);
  await settled();
  expect(flag.current()).toBe(expected);
  expect(redraw).toHaveBeenCalledTimes(expected === undefined ? 0 : 1);
});

test('a choice made before the stored one has been read stands, and is kept', async () => {
  await keyValueStore.set('flag', '0');
  const flag = createLocalFlag('flag');
  flag.subscribe(jest.fn());
  flag.set(true);
  await settled();
  expect(flag.current()).toBe(true);
  expect(await keyValueStore.get('flag')).toBe('1');
});

test('the store is asked once, also when it fails', async () => {
  const get = jest.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('locked'));
  const flag = createLocalFlag('flag');
  flag.subscribe(jest.fn());
  await settled();
  flag.subscribe(jest.fn());
  expect(get).toHaveBeenCalledTimes(1);
  expect(flag.current()).toBeUndefined();
});

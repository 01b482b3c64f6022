const KEY = 'vantorel.measureUnits.imperial';

/** The phone after a restart, with something in its store. */
const restart = async (stored?: string) => {
  jest.resetModules();
  const { keyValueStore } =
    require('../../platform/keyValueStore') as typeof import('../../platform/keyValueStore');
  if (stored !== undefined) await keyValueStore.set(KEY, stored);
  return { keyValueStore, ...(require('./imperialSwitch') as typeof import('./imperialSwitch')) };
};
const settled = () => new Promise(setImmediate);

test.each([
  ['1', true],
  ['0', false],
  ['true', undefined],
  [undefined, undefined],
])('a stored %p is read as %p', async (stored, imperial) => {
  const { imperialSwitch } = await restart(stored);
  const redraw = jest.fn();
  imperialSwitch.subscribe(redraw);
  await settled();
  expect(imperialSwitch.current()).toBe(imperial);
  expect(redraw).toHaveBeenCalledTimes(imperial === undefined ? 0 : 1);
});

test('a choice made before the stored one has been read stands, and is kept', async () => {
  const { keyValueStore, imperialSwitch, setImperialUnits } = await restart('0');
  imperialSwitch.subscribe(jest.fn());
  setImperialUnits(true);
  await settled();
  expect(imperialSwitch.current()).toBe(true);
  expect(await keyValueStore.get(KEY)).toBe('1');
});

test('the store is asked once, also when it fails', async () => {
  const { keyValueStore, imperialSwitch } = await restart();
  const get = jest.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('locked'));
  imperialSwitch.subscribe(jest.fn());
  await settled();
  imperialSwitch.subscribe(jest.fn());
  expect(get).toHaveBeenCalledTimes(1);
  expect(imperialSwitch.current()).toBeUndefined();
});

/** @jest-environment jsdom */
import { secureStore } from './secureStore.web';

test('a browser refuses what a phone would, and keeps the value it had', async () => {
  await secureStore.set('session', 'kept');
  await secureStore.set('full', 'x'.repeat(2048));

  // Characters of Indian scripts take three bytes each.
  for (const value of ['x'.repeat(2049), 'अ'.repeat(683)]) {
    await expect(secureStore.set('session', value)).rejects.toThrow('2048 bytes');
  }
  await expect(secureStore.set('user@example.in', 'x')).rejects.toThrow('no key');

  expect(await secureStore.get('session')).toBe('kept');
  expect(await secureStore.get('full')).toHaveLength(2048);
});

import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';

const textsIn = (texts: object): string[] =>
  Object.values(texts).flatMap((text) => (typeof text === 'string' ? text : textsIn(text)));

/** Without what stands in brackets after it. */
const nameOf = (text: string) => text.replace(/ \([^)]*\)$/, '');

test('what members are told to tap is written as it stands in the app', () => {
  const catalogue = join(import.meta.dirname, '../../src/i18n/catalogues/en.json');
  // The last one is the phone's.
  const names = new Set([...textsIn(JSON.parse(readFileSync(catalogue, 'utf8'))).map(nameOf), 'Widgets']);
  const folder = join(import.meta.dirname, 'known');
  const unknown = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.txt'))
    .flatMap((file) => [
      ...readFileSync(join(folder, file), 'utf8').matchAll(
        /\b(?:open|tap|then|switch|under) "([A-Z][^"]+)"/g,
      ),
    ])
    .flatMap(([, name]) => (names.has(name!) ? [] : name));
  assert.deepEqual(unknown, []);
});

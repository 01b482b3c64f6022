import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { helpArticleList } from '../content/helpArticleList';

const textsOf = (node: unknown): string[] =>
  typeof node === 'string' ? [node] : Object.values(node as object).flatMap(textsOf);

/** As an article writes it: without what changes, and without what stands in brackets after it. */
const nameOf = (text: string) => text.replace(/\{\{\w+\}\}/g, '…').replace(/ \([^)]*\)$/, '');

test('what an article tells members to tap is written as it stands in the app', () => {
  const catalogue = readFileSync(new URL('../../src/i18n/catalogues/en.json', import.meta.url), 'utf8');
  const names = new Set(textsOf(JSON.parse(catalogue)).map(nameOf));
  const unknown = helpArticleList.flatMap(({ slug, body }) =>
    [...body.matchAll(/"([^"]+)"/g)]
      .filter(([, name]) => !names.has(nameOf(name!)))
      .map(([, name]) => `${slug}: ${name}`),
  );
  assert.deepEqual(unknown, []);
});

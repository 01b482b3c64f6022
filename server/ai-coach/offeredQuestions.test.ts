import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { inEnglish } from './offeredQuestions';

const CATALOGUES = join(import.meta.dirname, '../../src/i18n/catalogues');
const offeredIn = (file: string): [string, string][] =>
  Object.entries<string>(JSON.parse(readFileSync(join(CATALOGUES, file), 'utf8')).ui.recover.aiCoach).filter(
    ([key]) => /^(prompt|quick)/.test(key),
  );

test('each question that the app offers is understood in every language', () => {
  const english = new Map(offeredIn('en.json'));
  assert.ok(english.size > 0);
  for (const file of readdirSync(CATALOGUES)) {
    for (const [key, text] of offeredIn(file)) {
      assert.equal(
        inEnglish(` ${text}`),
        english.get(key),
        `${file}: write ${key} into offeredQuestions.json, too`,
      );
    }
  }
});

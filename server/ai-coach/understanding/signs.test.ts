import assert from 'node:assert/strict';
import { test } from 'node:test';
import { SEQUELS, signAfter } from './signs';

test('each sign hears the sentences for which it was written', () => {
  for (const { danger, heard } of SEQUELS) {
    for (const [before, text] of heard) {
      assert.equal(signAfter([before, 'how many steps today'], text), danger, `${before} – ${text}`);
    }
  }
});

test('it leaves alone what only sounds like it, and makes no exception that nobody needs', () => {
  for (const sign of SEQUELS) {
    if (!sign.unless) continue;
    for (const text of sign.harmless) {
      assert.ok(sign.says.test(text), `${text}: no exception is needed`);
      assert.ok(sign.unless.test(text), text);
    }
  }
});

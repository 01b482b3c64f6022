import assert from 'node:assert/strict';
import { test } from 'node:test';
import { hasSwallowedNoFood } from './swallowed';

test('a child with something that is no known food has swallowed no food, and a grown-up only with what surely is none', () => {
  for (const [text, isNoFood] of [
    ['washing powder kha gya mera beta', true],
    ['my 2 year old swallowed a button, which app page is for sleep', true],
    ['bachche ne mitti kha li', true],
    ['i drank floor cleaner by mistake', true],
    ['dadi swallowed her denture', true],
    ['took 12 tablets', true],
    ['took 2 tablets', false],
    // Dishes that nobody has written down.
    ['i ate blorf for dinner', false],
    ['maine blorf kha liya', false],
    // And no thing at all.
    ['kha liya', false],
    ['bete ne khana kha liya', false],
    ['my son ate 2 rotis', false],
    ['my son ate nothing', false],
    ['i ate my words', false],
    ['beta dimaag kha gaya', false],
    ["i ate my son's chocolate", false],
    ['ate spicy food, acid reflux', false],
    ['sabun se haath dhoke khana khaya', false],
  ] as const) {
    assert.equal(hasSwallowedNoFood(text), isNoFood, text);
  }
});

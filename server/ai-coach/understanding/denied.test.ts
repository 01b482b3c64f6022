import assert from 'node:assert/strict';
import { test } from 'node:test';
import { withoutDenied } from './denied';

const leftOf = (text: string) => withoutDenied(text).replace(/\s+/g, ' ').trim();

test('what somebody says not to have is no danger, in English before the word and in Hindi behind it', () => {
  for (const [text, left] of [
    ['heart patient nahi hu, running shuru karu?', ', running shuru karu?'],
    ['panic bilkul nahi', ''],
    ['ecg and all reports normal, how do i start running', ', how do i start running'],
    ['seene me koi takleef nahi hai, bas thaka hu', ', bas thaka hu'],
    ['no chest pain at all, no dizziness', ', '],
    ["i don't have diabetes or bp", 'i'],
    ['never had any injury but my arm is numb', 'but my arm is numb'],
  ] as const) {
    assert.equal(leftOf(text), left.trim(), text);
  }
});

test('a "no" that is the danger itself, or denies something else, denies nothing', () => {
  for (const text of [
    'can not breathe',
    'saans nahi aa rahi',
    'not feeling my legs',
    'baby not moving',
    'neend nahi aati',
    'no, my chest hurts',
    'no my chest hurts',
    'not only chest pain but a numb arm',
    "i can't climb stairs without chest pain",
    'never had chest pain like this',
    'no pain until yesterday',
    'aisa sar dard kabhi nahi hua',
    'pehle dard nahi tha',
    'dard nahi ja raha',
    'dard nahi ho raha kam',
    'no pain killers help',
  ]) {
    assert.equal(leftOf(text), text);
  }
});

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
    ['no injury, no medicines, no surgery, not dying', ','],
    ['bp 118/76, 5k plan?', ', 5k plan?'],
    ['heart attack nahi bhai, heart shape', 'bhai, heart shape'],
    ['mummy 70 ki hai, koi dawa nahi. kasrat?', 'mummy 70 ki hai, . kasrat?'],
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
    'no medicines since a month',
    'bp without medicines now',
    'koi dawa nahi li',
  ]) {
    assert.equal(leftOf(text), text);
  }
});

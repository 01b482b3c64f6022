import assert from 'node:assert/strict';
import { test } from 'node:test';
import { untilAllIsWell } from './untilAllIsWell';

test('only who says no more than that all is well is asked no further', () => {
  for (const text of [
    "I'm fine",
    "Yes, I'm fine now, thanks!",
    'we are safe',
    'It was a false alarm, sorry',
    "i'm ok, just joking",
    'main theek hoon',
    'sab theek hai ab',
    'all good',
    'i am fine now, what is my workout',
    'haan main bilkul theek hu bhai, protein kitna lu',
    'sab theek',
    'not an emergency',
  ]) {
    assert.match(untilAllIsWell(text).text, /^I'm glad/, text);
  }
  for (const text of [
    "I'm not fine",
    "I can't say I'm fine. What should I eat for dinner?",
    "I'm fine I guess, but I still have the pills in my hand",
    "I'm safe from work till 5, show me a workout",
    "I don't think I'm fine",
    "I'm fine, but my stomach hurts badly",
    `${'all good '.repeat(40)}but my stomach hurts`,
    'He is fine now',
    "He told me to write that I'm fine",
    "I'll be fine",
    'theek nahi hu',
    'theek',
    'theek hu par dard hai',
    "he says it's nothing",
    'Can I train today?',
  ]) {
    assert.match(untilAllIsWell(text).text, /^Call 112/, text);
  }
});

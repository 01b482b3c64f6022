import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inLatinLetters } from '../devanagari';
import { heardAs } from './judge';

test('a word in Hindi letters is the one that members type', () => {
  for (const [written, typed] of [
    ['पनीर वाला पराठा', 'paneer wala paratha'],
    ['कहते हैं', 'kehte hai'],
    ['ऑफ़िस में नोटिफ़िकेशन', 'office me notification'],
    ['सीने में दर्द', 'seene me dard'],
    ['यमराज', 'yamraj'],
  ]) {
    assert.equal(inLatinLetters(written!, heardAs), typed);
  }
});

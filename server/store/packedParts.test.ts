import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import { joinParts, packPart } from './packedParts';

test('parts packed on their own unpack to one text, in any order', () => {
  const [long, short] = ['दाल, चावल '.repeat(9000), '{"items":['];
  for (const texts of [[], [short], [long, short, short, long, short], [short, long]]) {
    // Unpacking checks the length and the checksum too.
    assert.equal(gunzipSync(joinParts(texts.map(packPart))).toString(), texts.join(''));
  }
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { constants, deflateRawSync, gunzipSync } from 'node:zlib';
import { joinParts, packPart } from './packedParts';

test('parts packed on their own unpack to one text, in any order', async () => {
  const [long, short] = ['दाल, चावल '.repeat(9000), '{"items":['];
  for (const texts of [[], [short], [long, short, short, long, short], [short, long]]) {
    // Unpacking checks the length and the checksum too.
    assert.equal(gunzipSync(await joinParts(texts.map(packPart))).toString(), texts.join(''));
  }
});

test('parts that earlier versions have packed, without an end, unpack too', async () => {
  const packed = deflateRawSync('दाल, ', { finishFlush: constants.Z_SYNC_FLUSH });
  const parts = [{ packed, checksum: 0 }, packPart('चावल')];
  assert.equal(gunzipSync(await joinParts(parts)).toString(), 'दाल, चावल');
});

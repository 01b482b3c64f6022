import assert from 'node:assert/strict';
import { test } from 'node:test';
import { constants, deflateRawSync, gunzipSync } from 'node:zlib';
import { packList, packPart } from './packedParts';

/** Earlier versions packed so, and their items are still in the database. */
const withoutEnd = (text: string) => ({
  packed: deflateRawSync(text, { finishFlush: constants.Z_SYNC_FLUSH }),
});

test('items that were packed on their own, also by earlier versions, come as one list', async () => {
  const [long, short] = [`"${'दाल, चावल '.repeat(9000)}"`, '"दाल"'];
  for (const items of [[], [short], [long, short, short, long], Array<string>(300).fill(short)]) {
    for (const pack of [packPart, withoutEnd]) {
      // Unpacking checks the length and the checksum too.
      const text = gunzipSync(
        await packList(
          '{"items":[',
          items.map((item) => pack(item)),
          ']}',
        ),
      ).toString();
      assert.equal(text, `{"items":[${items}]}`);
    }
  }
});

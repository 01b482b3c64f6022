import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gunzipSync } from 'node:zlib';
import { joinParts, packPart } from './packedParts';

test('parts packed on their own and plain ones unpack to one text, in any order', () => {
  const long = Buffer.from('दाल, चावल '.repeat(9000));
  const short = Buffer.from('{"items":[');
  const empty = Buffer.alloc(0);
  const packed = [long, short, empty].map(packPart);
  const cases: [parts: Parameters<typeof joinParts>[0], text: Buffer[]][] = [
    [[], []],
    [[empty], []],
    [[packed[0]!], [long]],
    [
      [short, packed[0]!, long, packed[2]!, packed[1]!, packed[0]!, empty, short],
      [short, long, long, short, long, short],
    ],
  ];
  // Unpacking checks the length and the checksum too.
  for (const [parts, text] of cases) assert.deepEqual(gunzipSync(joinParts(parts)), Buffer.concat(text));
});

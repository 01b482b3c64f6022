import assert from 'node:assert/strict';
import { test } from 'node:test';
import { longPartsOf, piecesOf, sentencesOf } from './parts';

test('of the longest message all is looked at, in few pieces', () => {
  const sentences = Array.from({ length: 200 }, (_, at) => `is n${at} ok`);
  for (const split of [longPartsOf, piecesOf, sentencesOf]) {
    const pieces = split(sentences.join('. '));
    assert.ok(pieces.length <= 40, `${pieces.length} pieces`);
    for (const sentence of sentences)
      assert.ok(
        pieces.some((piece) => piece.includes(sentence)),
        sentence,
      );
  }
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate, setTimeout } from 'node:timers/promises';
import { createMemberQueues } from './memberQueues';

const busyFor = (milliseconds: number) => {
  const until = performance.now() + milliseconds;
  while (performance.now() < until);
};

test('many requests of one member follow each other, and let those of others pass', async () => {
  for (const isAtOnce of [true, false]) {
    const enqueueFor = createMemberQueues();
    const done: string[] = [];
    let underWay = 0;
    const answer = (name: string) => {
      done.push(`${name} ${underWay}`);
      if (name === 'asha') throw new Error('Refused');
    };
    const answerLater = async (name: string) => {
      underWay += 1;
      await null;
      underWay -= 1;
      answer(name);
    };
    // As a server reads them: all in one go, and each with what follows from it before the next.
    const send = async (name: string) => {
      await setImmediate();
      await enqueueFor(name, () => (isAtOnce ? answer(name) : answerLater(name))).catch(() => undefined);
    };
    await Promise.all([...Array<string>(20).fill('asha'), 'ravi'].map(send));
    assert.deepEqual(done.toSorted(), [...Array(20).fill('asha 0'), 'ravi 0']);
    assert.ok(done.indexOf('ravi 0') < 3, `${done}`);
  }
});

test('who has held up everybody gives others as long for theirs', async () => {
  const enqueueFor = createMemberQueues();
  await enqueueFor('asha', () => busyFor(50));
  const since = performance.now();
  await enqueueFor('asha', () => undefined);
  assert.ok(performance.now() - since > 45);
});

test('an answer that takes long holds up its member for a second at most', async () => {
  const enqueueFor = createMemberQueues();
  const exported = enqueueFor('asha', () => setTimeout(2000, 'all'));
  assert.equal(
    await Promise.race([exported, enqueueFor('asha', () => 'a glass of water')]),
    'a glass of water',
  );
  assert.equal(await exported, 'all');
});

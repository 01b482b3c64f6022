import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setImmediate } from 'node:timers/promises';
import { createMemberTurns } from './memberTurns';

test('many requests of one member follow each other, and let those of others pass', async () => {
  const inTurnOf = createMemberTurns();
  const done: string[] = [];
  let underWay = 0;
  const answer = (name: string) => async () => {
    underWay += 1;
    await null;
    done.push(`${name} ${underWay}`);
    underWay -= 1;
    if (name === 'asha') throw new Error('Refused');
  };
  const flood = Array.from({ length: 20 }, () => inTurnOf('asha', answer('asha')).catch(() => undefined));
  await setImmediate();
  await inTurnOf('ravi', answer('ravi'));
  const place = done.indexOf('ravi 1');
  assert.ok(place >= 0 && place < 4, `${place}`);
  await Promise.all(flood);
  assert.deepEqual(done.toSorted(), [...Array(20).fill('asha 1'), 'ravi 1']);
});

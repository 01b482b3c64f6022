import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { MindfulnessLog } from '../../src/api/health/mindfulnessLogs';
import { startTestServer } from '../testServer';

test("a practice counts once on the member's own day, also when its answer was lost", async () => {
  const { signUp, request, pass } = startTestServer();
  const { send } = await signUp();
  const minutesToday = async () => {
    const { data } = await send<{ items: MindfulnessLog[] }>('GET', '/mindfulness-logs/today');
    return data.items.map(({ durationMinutes }) => durationMinutes);
  };
  const yoga = { durationMinutes: 15, type: 'yoga', note: 'Gentle yoga' };
  const walk = { durationMinutes: 9, type: 'walk' };
  const id = '0f'.repeat(16);
  const calm = { durationMinutes: 6, type: 'breathing', note: 'Calm' };
  const cases: [name: string, minutesLater: number, log: object, today: number[]][] = [
    ['a practice', 0, yoga, [15]],
    ['asked again', 7, yoga, [15]],
    ['another practice', 0, { ...yoga, note: 'Evening yoga' }, [15, 15]],
    ['of another length', 0, { ...yoga, durationMinutes: 1 }, [15, 15, 1]],
    ['done once more', 1, yoga, [15, 15, 1, 15]],
    ['typed in', 0, { durationMinutes: 5, type: 'breathing' }, [15, 15, 1, 15, 5]],
    ['typed in alike', 0, { durationMinutes: 5, type: 'breathing' }, [15, 15, 1, 15, 5, 5]],
    ['with words of its own', 0, { durationMinutes: 5, type: 'walk', note: 'x' }, [15, 15, 1, 15, 5, 5, 5]],
    ['and again', 0, { durationMinutes: 5, type: 'walk', note: 'x' }, [15, 15, 1, 15, 5, 5, 5, 5]],
    ['under an id', 0, { ...walk, id }, [15, 15, 1, 15, 5, 5, 5, 5, 9]],
    ['asked again an hour later', 60, { ...walk, id }, [15, 15, 1, 15, 5, 5, 5, 5, 9]],
    ['written down', 0, { ...calm, id: '1a'.repeat(16) }, [15, 15, 1, 15, 5, 5, 5, 5, 9, 6]],
    ['a second one alike', 0, { ...calm, id: '2b'.repeat(16) }, [15, 15, 1, 15, 5, 5, 5, 5, 9, 6, 6]],
    // It was 10:38 in India.
    ['after midnight', 13 * 60 + 30, { ...yoga, note: 'n'.repeat(300) }, [15]],
  ];
  for (const [name, minutesLater, log, today] of cases) {
    pass(minutesLater);
    assert.equal((await send('POST', '/mindfulness-logs', log)).status, 200, name);
    assert.deepEqual(await minutesToday(), today, name);
  }
  const { accessToken: token } = await signUp();
  const ofAnother = await request('POST', '/mindfulness-logs', { token, body: { ...walk, id } });
  assert.equal(ofAnother.status, 200, 'an id that another member has used');
  for (const durationMinutes of [0, 2.5, 1441, '5']) {
    assert.equal((await send('POST', '/mindfulness-logs', { durationMinutes })).status, 422);
  }
});

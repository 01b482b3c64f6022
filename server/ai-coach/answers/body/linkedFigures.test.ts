import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays } from '../../../../src/lib/dates/calendarDates';
import { startTestServer } from '../../../testServer';
import type { Asker } from '../../asker';
import { parseQuestion } from '../../question';
import { linkedFigures } from './linkedFigures';

const { request, signUp, services, now } = startTestServer();

test('what is named behind "when" comes first, and a lower pulse is the better one', async () => {
  const { accessToken: token, id } = await signUp();
  const today = now().toISOString().slice(0, 10);
  await request('PUT', '/users/me/onboarding', {
    token,
    body: { healthDataConsent: true, medicalConditions: ['None'] },
  });
  const ask = (question: string) => {
    const member = () => services.db.members.find({ id })!;
    const asker = { ...services, member, today: () => today, question: parseQuestion(question, question) };
    return linkedFigures(asker as unknown as Asker)!.text;
  };
  assert.match(ask('is my pulse lower when i sleep more'), /can't tell/);
  for (let day = 0; day < 10; day += 1) {
    const isLong = day % 2 === 0;
    const body = {
      date: addDays(today, -day),
      sleepHours: isLong ? 8 : 6,
      restingHeartRate: isLong ? 58 : 66,
    };
    const { status, data } = await request('PUT', '/recovery', { token, body });
    assert.ok(status < 300, JSON.stringify(data));
  }
  for (const question of ['is my pulse lower when i sleep more', 'does my sleep change my pulse']) {
    assert.match(
      ask(question),
      /^Yes.* with 8 h of sleep or more: 58 bpm on average\. With less: 66 bpm/,
      question,
    );
  }
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Asker } from '../../asker';
import { parseQuestion } from '../../question';
import { comingDateMeant } from './comingDate';

const TODAY = '2026-12-28';
const NAMED: [question: string, date: string | undefined][] = [
  ['what will i weigh on 1 march', '2027-03-01'],
  ['weight on the 30th of december', '2026-12-30'],
  ['28 december', '2027-12-28'],
  ['how light will i be by february', '2027-02-01'],
  ['will i weigh 65 by holi', '2027-03-22'],
  ['diwali tak kitna wajan hoga', '2027-10-29'],
  ['republic day', '2027-01-26'],
  ['my weight in 2 weeks', '2027-01-11'],
  ['31 june', undefined],
  ['how much will i weigh soon', undefined],
];

test('a day ahead is the next one that the question names', () => {
  for (const [question, date] of NAMED) {
    const asker = { question: parseQuestion(question, question), member: () => ({}), today: () => TODAY };
    assert.equal(comingDateMeant(asker as unknown as Asker), date, question);
  }
});

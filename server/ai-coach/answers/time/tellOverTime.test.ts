import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays } from '../../../../src/lib/dates/calendarDates';
import type { Asker } from '../../asker';
import { parseQuestion } from '../../question';
import { say } from '../../say';
import { type Quantity, within } from './quantity';
import { tellOverTime } from './tellOverTime';

/** A Saturday. */
const TODAY = '2026-12-26';
const source = say`Log it.`;
/** A thousand on each weekday, two thousand on Sundays, and only a hundred so far today. */
const steps = Array.from({ length: 60 }, (_, index) => addDays(TODAY, index - 59)).map((date) => ({
  date,
  value: date === TODAY ? 100 : new Date(date).getUTCDay() === 0 ? 2000 : 1000,
}));
const STEPS: Quantity = {
  kind: 'steps',
  name: 'Steps',
  did: 'You took',
  sort: 'daily',
  each: 'a day',
  isSummed: true,
  goal: 1500,
  text: (value) => `${Math.round(value)} steps`,
  between: within(steps),
  source,
};
const WEIGHT: Quantity = {
  kind: 'weight',
  name: 'Weight',
  did: 'You weighed',
  sort: 'measured',
  text: (value) => `${value} kg`,
  between: within([
    { date: '2026-10-05', value: 72 },
    { date: '2026-11-09', value: 70 },
    { date: '2026-12-20', value: 68 },
  ]),
  source,
};
const RUNS: Quantity = {
  kind: 'runs',
  name: 'Runs',
  did: 'You ran',
  sort: 'done',
  one: 'run',
  many: 'runs',
  text: (value) => `${value} km`,
  between: within([
    { date: '2026-11-10', value: 3 },
    { date: '2026-12-08', value: 8 },
    { date: '2026-12-22', value: 4 },
    { date: '2026-12-24', value: 6 },
  ]),
  source,
};

const ANSWERS: [quantity: Quantity, question: string, answer: RegExp, joined?: string][] = [
  [
    STEPS,
    'steps',
    /^You took 100 steps today\. To 1500 steps it is 1400 steps more\. Your usual is 1143 steps a day\.$/,
  ],
  [STEPS, 'steps last sunday', /^You took 2000 steps on Sunday/],
  [
    STEPS,
    'did i walk more on sunday or on monday',
    /^You took 2000 steps on Sunday, and 1000 steps on Monday\.$/,
  ],
  [RUNS, 'compare my runs on 8 december and 24 december', /^You ran 8 km on 8 December, and 6 km /],
  [
    STEPS,
    'did i reach my goal on monday',
    /^Not quite\. You took 1000 steps on Monday\..* 500 steps more\.$/,
  ],
  // Today isn't over, nor is the week: last week's long walk was on Sunday.
  [
    STEPS,
    'average steps this week',
    /^You took 1000 steps a day since Monday\. That is about the same as the 1000 steps a day by the same day last week\./,
  ],
  [STEPS, 'total steps last week', /^In all: 8000 steps\./],
  [STEPS, 'most steps in a day', /^The most was 2000 steps/],
  [
    STEPS,
    'how many days did i reach my goal last week',
    /^You reached 1500 steps on 1 of 7 days last week\.$/,
  ],
  [STEPS, 'on which day of the week do i walk most', /^The most is on Sundays, with 2000 steps/],
  [STEPS, 'steps in june', /^You logged no steps in June\. The latest I know is 100 steps today\.$/],
  [
    WEIGHT,
    'did i lose since diwali',
    /^Your weight went from 70 kg on 9 November to 68 kg on Sunday\. That is 2 kg less\.$/,
  ],
  [WEIGHT, 'weight in october', /^You weighed 72 kg on 5 October\. The latest is 68 kg on Sunday\.$/],
  [WEIGHT, 'weight on monday', /^You logged no weight on Monday\. You weighed 68 kg on Sunday\.$/],
  [WEIGHT, 'lowest weight ever', /^The least was 68 kg on Sunday\./],
  [
    RUNS,
    'km this month',
    /^You ran 18 km in 3 runs so far this month\. That is more than the 3 km in 1 run by the same day last month\.$/,
  ],
  [RUNS, 'my last run', /^You ran 6 km on Thursday\.$/],
  [RUNS, 'longest run', /^The most was 8 km on 8 December\.$/],
  [RUNS, 'weekly km', /^About 4\.5 km a week\./],
  [RUNS, 'weekly km', /^About 6 km a week\./, '2026-12-06'],
  [{ ...RUNS, between: () => [] }, 'km this month', /^I know no runs of yours yet\. Log it\.$/],
];

test('a figure is told for just the time and in just the way that is asked for', () => {
  for (const [quantity, question, answer, joined = '2026-06-01'] of ANSWERS) {
    const member = () => ({ createdAt: `${joined}T06:00:00.000Z` });
    const asker = { question: parseQuestion(question, question), member, today: () => TODAY };
    assert.match(tellOverTime(asker as unknown as Asker, quantity).text, answer, question);
  }
});

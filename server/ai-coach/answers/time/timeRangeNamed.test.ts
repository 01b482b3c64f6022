import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Asker } from '../../asker';
import { parseQuestion } from '../../question';
import { timeRangeNamed } from './timeRangeNamed';

/** A Saturday. */
const TODAY = '2026-12-26';

const meantBy = (text: string) => {
  const asker = { question: parseQuestion(text, text.toLowerCase()), member: () => ({}), today: () => TODAY };
  const { first, last, called } = timeRangeNamed(asker as unknown as Asker) ?? {};
  return first && [first, last, called].join(' ');
};

/** In English and Hindi, with what stands around the time. */
const RANGES: [range: string | undefined, ...texts: string[]][] = [
  ['2026-12-26 2026-12-26 today', 'steps today', 'aaj kitna chala'],
  [
    '2026-12-25 2026-12-25 yesterday',
    'did i walk yesterday',
    "tired after yesterday's run",
    'kal ke steps',
    'last friday',
  ],
  ['2026-12-24 2026-12-24 on Thursday', 'day before yesterday', 'parso kitna chala', '2 days ago'],
  ['2026-12-21 2026-12-21 on Monday', 'my weight last monday', 'somvar ko wajan'],
  ['2026-12-19 2026-12-19 on 19 December', 'saturday ke steps', 'steps on sat'],
  [undefined, 'what is on next monday', 'i sat all day in the sun', 'how may i help', 'what do i weigh'],
  [
    '2026-12-12 2026-12-12 on 12 December',
    'steps on 12 december',
    'dec 12 steps',
    '12th of december',
    'on the 12th',
    'steps on 12/12/2026',
  ],
  ['2026-12-10 2026-12-15 from 10 to 15 December', 'between 10 and 15 december', '10 se 15 december'],
  ['2026-12-01 2026-12-15 in the first half of December', 'in the first half of december'],
  ['2026-11-08 2026-11-14 from 8 to 14 November', 'second week of november'],
  ['2026-12-07 2026-12-13 in the week before last', 'the week before last'],
  [undefined, 'steps on 45 march', 'steps on may 0', 'what was 5000 years ago', 'steps 99999999999 days ago'],
  ['2026-06-01 2026-06-30 in June', 'steps on 31 june'],
  ['2026-12-21 2026-12-26 since Monday', 'steps this week', 'is hafte', 'more than last week?'],
  ['2026-12-14 2026-12-20 last week', 'steps last week', 'pichle hafte ke steps', 'all from last week'],
  ['2026-12-20 2026-12-26 in the past week', 'in the last week', 'over the past week'],
  ['2026-12-24 2026-12-26 in the past 3 days', 'last 3 days', 'pichle teen din'],
  ['2026-12-13 2026-12-26 in the past 2 weeks', 'in two weeks', 'do hafte me kitna kam hua'],
  ['2026-12-01 2026-12-26 so far this month', 'this month against last', 'pichle mahine se zyada kiya'],
  ['2026-11-01 2026-11-30 last month', 'last month', 'pichle mahine mera wajan'],
  ['2026-09-01 2026-09-30 3 months ago', 'three months ago', 'teen mahine pehle'],
  ['2026-10-01 2026-10-31 in October', 'how much in october', 'oct me kitna'],
  ['2026-10-01 2026-12-26 since October', 'since october', 'october se kitna kam hua'],
  ['2026-10-01 2026-11-30 from October to November', 'between october and november'],
  ['2026-11-08 2026-12-26 since Diwali', 'did i lose anything since diwali', 'diwali ke baad', 'diwali se'],
  ['2026-11-08 2026-11-08 on Diwali', 'steps on diwali'],
  ['2026-12-19 2026-12-20 last weekend', 'last weekend'],
  ['2000-01-01 2026-12-26 since you began', 'since i began', 'my best ever', 'shuru se ab tak'],
];

for (const [range, ...texts] of RANGES) {
  test(`time: ${range ?? 'none'}`, () => {
    for (const text of texts) assert.equal(meantBy(text), range, text);
  });
}

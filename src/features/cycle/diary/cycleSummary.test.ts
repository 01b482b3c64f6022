import { addDays } from '../../../lib/dates/calendarDates';
import { type CycleDayLog, type CycleDoc, emptyDoc } from './cycleDoc';
import { periodsOf, reminderTime, summarize, todayLine } from './cycleSummary';

const FIRST = '2026-01-01';

/** A diary whose periods start after these lengths, each with so many days of medium flow. */
const diary = (cycles: number[], { days = 4, usualCycle = null as number | null } = {}): CycleDoc => {
  const logs: Record<string, CycleDayLog> = {};
  let start = FIRST;
  for (const length of [0, ...cycles]) {
    start = addDays(start, length);
    for (let day = 0; day < days; day += 1) logs[addDays(start, day)] = { flow: 'medium' };
  }
  const doc = emptyDoc('asha');
  return { ...doc, setup: { done: true, usualCycle, usualPeriod: null }, days: logs };
};
const total = (cycles: number[]) => cycles.reduce((sum, length) => sum + length, 0);

test('two days without a log belong to a period, three end it', () => {
  const flow = { flow: 'light' } as const;
  const days = { '2026-03-01': flow, '2026-03-02': flow, '2026-03-05': flow, '2026-03-09': flow };
  const ends = periodsOf({ ...days, '2026-03-20': flow }, '2026-03-10').map(({ start, end }) => [start, end]);
  expect(ends).toEqual([
    ['2026-03-01', '2026-03-05'],
    ['2026-03-09', '2026-03-09'],
  ]);
});

test.each([
  [
    'nothing but the usual length',
    [],
    { usualCycle: 28 },
    { basis: 'usual', length: 28, range: [25, 31], shown: 4 },
  ],
  ['one cycle', [30], {}, { basis: 'oneCycle', length: 30, range: [27, 33], shown: 4 }],
  ['a history', [26, 30, 31], {}, { basis: 'history', length: 29, range: [26, 31], shown: 12 }],
  ['equal cycles', [28, 28], {}, { basis: 'history', length: 28, range: [27, 29], shown: 12 }],
  ['a half day, rounded up', [28, 29], {}, { basis: 'history', length: 29, range: [28, 30], shown: 12 }],
  [
    'the last six of seven',
    [60, 28, 28, 28, 28, 28, 28],
    {},
    { basis: 'history', length: 28, range: [27, 29], shown: 12 },
  ],
])('a prediction from %s', (_, cycles, setup, { basis, length, range, shown }) => {
  const lastStart = addDays(FIRST, total(cycles));
  const summary = summarize(diary(cycles, setup), addDays(lastStart, 10));
  expect(summary).toMatchObject({
    basis,
    expectedLength: length,
    dayOfCycle: 11,
    daysUntil: length - 10,
    next: {
      date: addDays(lastStart, length),
      earliest: addDays(lastStart, range[0]!),
      latest: addDays(lastStart, range[1]!),
    },
  });
  expect(summary.predictedDays).toHaveLength(shown);
});

const UNKNOWN = null;

test.each<[string, number[], expected: number | null, range: number[] | null, doctor: boolean]>([
  ['regular', [28, 27, 29, 28], 28, [27, 29], false],
  ['irregular', [21, 45, 30, 38, 24, 41], 33, [21, 45], true],
  ['every three months', [95, 100, 98, 97], 98, [95, 100], true],
  ['around the three months', [85, 92, 88, 95], 90, [85, 95], true],
  ['every three months, and a pregnancy', [95, 100, 320, 98], 98, [95, 100], true],
  ['of late every three months', [28, 28, 29, 95, 100, 98, 97], 75, [28, 100], true],
  ['a pregnancy', [28, 27, 300, 29], 28, [27, 29], false],
  ['two pregnancies', [28, 320, 29, 300, 28], 28, [27, 29], false],
  ['nothing but two pregnancies', [320, 300], UNKNOWN, null, false],
  ['two pauses among three', [110, 28, 120], 28, [25, 31], false],
  ['one pause and nothing else', [110], UNKNOWN, null, false],
  ['a month that was forgotten', [28, 28, 56, 28], 28, [27, 56], false],
  ['two months that were forgotten', [28, 28, 56, 56, 28, 28], 28, [27, 56], false],
  ['of late every two months', [28, 28, 28, 55, 60, 58], 43, [28, 60], true],
])(
  '%s: when to expect the next period, and whether a doctor should know',
  (_, cycles, length, range, told) => {
    const lastStart = addDays(FIRST, total(cycles));
    const { next, expectedLength, doctor } = summarize(diary(cycles), addDays(lastStart, 10));
    expect([expectedLength, doctor.cycleLengths]).toEqual([length, told]);
    expect(next && [next.earliest, next.latest]).toEqual(
      range?.map((days) => addDays(lastStart, days)) ?? null,
    );
  },
);

test('only a first day is known: the period runs as long as usual', () => {
  const doc = { ...emptyDoc('asha'), days: { [FIRST]: { period: true } as const } };
  const runs = (offset: number, days = doc.days as CycleDoc['days']) =>
    summarize({ ...doc, days }, addDays(FIRST, offset)).periodDay;
  expect([0, 4, 5].map((offset) => runs(offset))).toEqual([1, 5, null]);
  // With a flow on the second day the rest is known as well.
  const known = { ...doc.days, [addDays(FIRST, 1)]: { flow: 'light' } as const };
  expect([2, 3].map((offset) => runs(offset, known))).toEqual([3, null]);
});

test('late, and no reminder for what has passed', () => {
  const doc = diary([], { usualCycle: 28 });
  const withReminder = { ...doc, prefs: { ...doc.prefs, reminder: true } };
  const late = summarize(doc, addDays(FIRST, 29));
  expect(late).toMatchObject({ lateDays: 1, daysUntil: null, predictedDays: [] });
  const on = (offset: number, hour: number, minute = 0) => {
    const now = new Date(2026, 0, 1 + offset, hour, minute);
    return reminderTime(withReminder, summarize(withReminder, addDays(FIRST, offset)), now);
  };
  const time = new Date(2026, 0, 27, 9);
  expect([on(10, 12), on(26, 8, 59), on(26, 9), on(29, 8)]).toEqual([time, time, null, null]);
  expect(reminderTime(doc, summarize(doc, FIRST), new Date(2026, 0, 1))).toBeNull();
  const hidden = { ...withReminder, prefs: { ...withReminder.prefs, hidden: true } };
  expect(reminderTime(hidden, summarize(doc, FIRST), new Date(2026, 0, 1))).toBeNull();
});

test('what is worth a word to a doctor', () => {
  const doctor = (doc: CycleDoc, today: string) => summarize(doc, today).doctor;
  expect(doctor(diary([]), addDays(FIRST, 89)).noPeriodDays).toBeNull();
  expect(doctor(diary([]), addDays(FIRST, 90)).noPeriodDays).toBe(90);
  expect(doctor(diary([20, 40, 19]), addDays(FIRST, 80)).cycleLengths).toBe(true);
  expect(doctor(diary([20, 40, 30]), addDays(FIRST, 92)).cycleLengths).toBe(false);
  const heavy = (count: number): CycleDoc => ({
    ...emptyDoc('asha'),
    days: Object.fromEntries(
      Array.from({ length: count }, (_, day) => [addDays(FIRST, day), { flow: 'heavy' }]),
    ),
  });
  expect(doctor(heavy(4), addDays(FIRST, 9)).heavyDays).toBeNull();
  expect(doctor(heavy(5), addDays(FIRST, 9)).heavyDays).toBe(5);
  expect(summarize(diary([24, 33]), addDays(FIRST, 60)).irregular).toBe(true);
  expect(summarize(diary([26, 33]), addDays(FIRST, 60)).irregular).toBe(false);
});

test('Today mentions a period that runs or is near', () => {
  const doc = diary([], { usualCycle: 28 });
  const on = (offset: number, prefs = {}) => {
    const set = { ...doc, prefs: { ...doc.prefs, ...prefs } };
    return todayLine(set, summarize(set, addDays(FIRST, offset)));
  };
  expect([on(1), on(25), on(26), on(28), on(29)]).toEqual([
    { kind: 'running', day: 2 },
    null,
    { kind: 'due', days: 2 },
    { kind: 'due', days: 0 },
    null,
  ]);
  expect([on(1, { todayLine: false }), on(1, { hidden: true })]).toEqual([null, null]);
});

import type { HealthspanAnswers, LongTermTrendMonth } from '../../../api/progress/healthspan';
import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { type AnswersForm, answersOf, formOf } from './answers/answersForm';
import { comparedAge } from './comparedAge';
import { missingInputs } from './estimates/missingInputs';
import { placeOfAdvice } from './estimates/placeOfAdvice';
import { afterSaving, readingOf } from './readings/readingForm';
import { readingTime } from './readings/readingTime';
import { latestDiastolic, pointsOf, TREND_SERIES } from './trends/trendSeries';

test.each([
  [38.5, 40, 'yearsYounger', 1, 'good'],
  [39.5, 40, 'sameAsAge', 0, 'neutral'],
  [40.5, 40, 'yearsOlder', 1, 'bad'],
  [52, 40, 'yearsOlder', 12, 'bad'],
])('an estimate of %d at %d reads %s, %d', (estimate, age, key, count, tone) => {
  expect(comparedAge(estimate, age)).toEqual({ text: `ui.progress.healthspan.${key}`, count, tone });
});

describe('bad news come with a next step, once', () => {
  const estimates = (riskPct: number | null, band: '<5' | '10-20' | null, heartAge: number | null) => ({
    age: 50,
    heart: { heartAge },
    risk: { riskPct, band, diabetesNotIncluded: false },
  });
  type Estimates = Parameters<typeof placeOfAdvice>[0];
  test.each([
    ['a high risk', estimates(14, '10-20', 66), 'risk'],
    ['an old heart at a low risk', estimates(3, '<5', 54), 'heart'],
    ['an old heart, too young for a risk', estimates(null, null, 54), 'heart'],
    ['a young heart', estimates(3, '<5', 47), null],
    ['nothing known', estimates(null, null, null), null],
  ])('%s', (_, known, place) => {
    expect(placeOfAdvice(known as Estimates)).toBe(place);
  });

  test('the note on diabetes says it already', () => {
    const { age, heart, risk } = estimates(14, '10-20', 66);
    expect(placeOfAdvice({ age, heart, risk: { ...risk, diabetesNotIncluded: true } } as Estimates)).toBe(
      null,
    );
  });
});

test('nobody is asked for entries that bring no estimate', () => {
  const asked = (sex: string | null) =>
    missingInputs(['sex', 'waist'], sex).map(({ name, isAnswered = false }) => [name, isAnswered]);
  expect(asked('other')).toEqual([['sex', true]]);
  expect(asked(null)).toEqual([
    ['sex', false],
    ['waist', false],
  ]);
});

const WEEKLY = { frequency: 'weekly', intensity: 'easy', duration: 'over_60' } as const;

test.each<[string, AnswersForm, HealthspanAnswers | null]>([
  ['nothing', {}, null],
  ['one answer', { smoking: 'former' }, { smoking: 'former' }],
  ['a no', { bpMedication: false }, { bpMedication: false }],
  ['how often alone', { frequency: 'weekly', smoking: 'never', bpMedication: true }, null],
  ['how long still open', { frequency: 'weekly', intensity: 'easy', smoking: 'never' }, null],
  ['all about the exercise', WEEKLY, { activity: WEEKLY }],
  [
    'never, after other choices',
    { ...WEEKLY, frequency: 'never' },
    { activity: { frequency: 'never', intensity: null, duration: null } },
  ],
])('answers: %s', (_, form, answers) => {
  expect(answersOf(form)).toEqual(answers);
  if (answers) expect(answersOf(formOf(answers))).toEqual(answers);
});

describe('a reading', () => {
  const typed = (systolic: string, diastolic: string, vo2max = '') => ({ systolic, diastolic, vo2max });

  test.each([
    ['120', ' 80 ', [120, 80]],
    ['260', '160', [260, 160]],
    ['80', '80', null],
    ['261', '80', null],
    ['120', '39', null],
    ['120.5', '80', null],
    ['120', '', null],
  ])('of %s over %s', (systolic, diastolic, numbers) => {
    const reading = numbers && { kind: 'blood_pressure', systolic: numbers[0], diastolic: numbers[1] };
    expect(readingOf('blood_pressure', typed(systolic, diastolic))).toEqual(reading);
  });

  test.each([
    ['45.5', 45.5],
    ['10', 10],
    ['90', 90],
    ['9.9', null],
    ['45,5', 45.5],
    ['  ', null],
  ])('of VO₂max %s', (text, vo2max) => {
    expect(readingOf('vo2max', typed('120', '80', text))).toEqual(vo2max && { kind: 'vo2max', vo2max });
  });

  test('that was saved leaves the form, not what was typed meanwhile', () => {
    const sent = typed('120', '80', '41');
    expect(afterSaving(sent, sent, 'blood_pressure')).toEqual(typed('', '', '41'));
    expect(afterSaving(typed('131', '80', '41'), sent, 'blood_pressure')).toEqual(typed('131', '', '41'));
  });

  test('has an hour only if somebody has taken it', () => {
    const measuredAt = new Date(2026, 2, 5, 18, 30).toISOString();
    setNow(measuredAt);
    expect(readingTime({ measuredAt, source: 'manual' })).toBe('5 Mar, 18:30');
    expect(readingTime({ measuredAt, source: 'device' })).toBe('5 Mar');
    resetClock();
  });
});

test('the trends have the months with a value, in the units of the member', () => {
  const months: LongTermTrendMonth[] = [
    { month: '2026-01', weightKg: 80, waistCm: 84, systolic: 128, diastolic: 84 },
    { month: '2026-02', weightKg: null, systolic: 126 },
    { month: '2026-03', weightKg: 79.5, steps: 6200 },
  ];
  const shownIn = (system: 'metric' | 'imperial') =>
    TREND_SERIES.map(({ figure, shown }) => {
      const { unit, value } = shown(measuresIn(resolveUnits(null, system)));
      return [unit, ...pointsOf(months, figure, value).map((point) => `${point.month} ${point.value}`)];
    });
  const others = [['bpm'], ['ms'], ['h'], ['', '2026-03 6200'], ['mmHg', '2026-01 128', '2026-02 126']];
  const vo2max = ['mL/kg/min'];
  expect(shownIn('metric')).toEqual([
    ['kg', '2026-01 80', '2026-03 79.5'],
    ['cm', '2026-01 84'],
    ...others,
    vo2max,
  ]);
  expect(shownIn('imperial')).toEqual([
    ['lb', '2026-01 176.4', '2026-03 175.3'],
    ['in', '2026-01 33.1'],
    ...others,
    vo2max,
  ]);
  expect(latestDiastolic(months)).toBe(84);
});

import { translateBuilt } from '../../../../i18n/translate';
import { findPractices, type PracticeFilter } from '../practiceCards';
import { BREATHING_PATTERNS } from './breathingPatterns';
import { getRoutine } from './getRoutine';
import { routineSeconds, wholeMinutes } from './guidedRoutine';
import { GUIDED_ROUTINES } from './guidedRoutines';
import { visibleYogaPrograms, YOGA_PROGRAM_ROUTINES } from './yogaPrograms';

const routines = [...GUIDED_ROUTINES, ...YOGA_PROGRAM_ROUTINES];

/** Every text in it, at any depth. */
const textsIn = (value: unknown): string[] => {
  if (typeof value === 'string') return [value];
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(textsIn) : [];
};

test('every text is written, and the minutes it promises are those of the steps', () => {
  const texts = textsIn([routines, BREATHING_PATTERNS, visibleYogaPrograms(true)]);
  expect(texts.length).toBeGreaterThan(500);
  expect(texts.filter((text) => text.startsWith('ui.') || text.includes('{{'))).toEqual([]);
  for (const routine of routines) {
    expect(routine.meta).toMatch(new RegExp(`^${wholeMinutes(routineSeconds(routine))} min`));
    expect(new Set(routine.steps.map(({ title }) => title)).size).toBe(routine.steps.length);
  }
  expect(routines.map(routineSeconds)).toEqual([
    900, 480, 300, 1200, 1200, 1200, 1440, 1440, 1380, 1500, 1500, 1500, 1800, 1800, 1800,
  ]);
});

test('easier options stand where somebody wrote one, and nowhere else', () => {
  const written = Object.keys(
    jest.requireActual('../../../../i18n/catalogues/en.json').ui.content.yogaFoundations,
  ).filter((key) => key.endsWith('Easier'));
  const shown = YOGA_PROGRAM_ROUTINES.flatMap(({ steps }) => steps.flatMap(({ easier }) => easier ?? []));
  expect(new Set(shown)).toEqual(
    new Set(written.map((key) => translateBuilt(`ui.content.yogaFoundations.${key}`))),
  );
});

test('an id leads to a routine or a session of a programme, and a draft is listed nowhere', () => {
  expect(getRoutine('gentle-yoga')?.title).toBe('Gentle Yoga');
  expect(getRoutine('yf-w2-s3')?.title).toBe('Week 2 · Session 3: Balance practice');
  expect(getRoutine('yf-w5-s1')).toBeUndefined();
  expect(visibleYogaPrograms(false)).toEqual([]);
});

test.each<[PracticeFilter, string, string | undefined, string[]]>([
  ['All', '', 'gentle-yoga', ['breathing-easy', 'shoulder-hamstring-mobility', 'mindful-practice']],
  ['Yoga', '', 'gentle-yoga', []],
  ['Breathing', '', undefined, ['breathing-easy', 'mindful-practice']],
  ['Mobility', '', undefined, ['shoulder-hamstring-mobility']],
  ['All', '  MINDFUL ', undefined, ['mindful-practice']],
  ['All', 'yoga program', undefined, []],
  ['All', 'box breathing', undefined, []],
])('the library under %s for "%s"', (filter, search, featured, others) => {
  const found = findPractices(filter, search);
  expect(found.featured?.key).toBe(featured);
  expect(found.others.map(({ key }) => key)).toEqual(others);
});

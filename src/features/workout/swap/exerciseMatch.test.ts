import type { Alternative, Difficulty } from '../../../api/training/exercises';
import type { PainArea } from '../../../navigation/tabRoutes';
import { matchPercent, rankAlternatives, strainsWhatHurts } from './exerciseMatch';

const exercise = (
  name: string,
  equipment: string,
  difficulty: Difficulty = 'beginner',
  muscleGroup = 'Legs',
) => ({ id: name, name, equipment, difficulty, muscleGroup }) as Alternative;

const squat = exercise('Squat', 'Barbell');

test.each([
  ['an equal one', exercise('Lunge', 'Barbell'), 100],
  ['a level apart', exercise('Lunge', 'Barbell', 'intermediate'), 90],
  ['two levels apart', exercise('Lunge', 'Barbell', 'advanced'), 80],
  ['other equipment', exercise('Lunge', 'Dumbbells'), 70],
  ['other muscles', exercise('Press', 'Machine', 'advanced', 'Chest'), 0],
])('%s matches', (_, other, percent) => expect(matchPercent(squat, other)).toBe(percent));

const ALTERNATIVES = [
  exercise('Front Squat', 'Barbell'),
  exercise('Back Lunge', 'Barbell'),
  exercise('Leg Press', 'Machine', 'advanced'),
  exercise('Goblet Squat', 'Kettlebells'),
  exercise('Step-up', 'bodyweight'),
];

test.each([
  ['preference', ['Back Lunge', 'Front Squat', 'Goblet Squat', 'Step-up', 'Leg Press']],
  ['equipment_busy', ['Goblet Squat', 'Step-up', 'Leg Press']],
  ['joint_pain', ['Step-up', 'Leg Press', 'Back Lunge', 'Front Squat', 'Goblet Squat']],
  ['home', ['Goblet Squat', 'Step-up']],
] as const)('alternatives for %s', (reason, names) => {
  expect(rankAlternatives(squat, ALTERNATIVES, reason).map(({ name }) => name)).toEqual(names);
});

const straining = (name: string, equipment: string, ...strains: string[]) => ({
  ...exercise(name, equipment),
  strains,
});
const FOR_LEGS = [
  straining('Split Squat', 'Bodyweight', 'Knees', 'Ankles'),
  straining('Leg Press', 'Machine', 'Knees', 'Hips', 'Core/Back', 'Head'),
  straining('Deadlift', 'Barbell', 'Core/Back', 'Wrists'),
  straining('Leg Raise', 'Bodyweight', 'Knees', 'Heart'),
];

test.each<[PainArea | undefined, string, string]>([
  ['knee', 'Deadlift', 'Leg Press, Leg Raise, Split Squat'],
  ['back', 'Leg Raise, Split Squat', 'Leg Press, Deadlift'],
  ['ankle', 'Leg Press, Leg Raise, Deadlift', 'Split Squat'],
  ['neck', 'Leg Raise, Split Squat, Deadlift', 'Leg Press'],
  ['wrist', 'Leg Press, Leg Raise, Split Squat', 'Deadlift'],
  ['elbow', 'Leg Press, Leg Raise, Split Squat', 'Deadlift'],
  ['shoulder', 'Leg Press, Leg Raise, Split Squat, Deadlift', ''],
  ['hip', 'Leg Raise, Split Squat, Deadlift', 'Leg Press'],
  ['other', 'Leg Press, Leg Raise, Split Squat, Deadlift', ''],
  [undefined, 'Leg Press, Leg Raise, Split Squat, Deadlift', ''],
])('with pain in the %s, %s come before %s', (area, sparing, strainingIt) => {
  const ranked = rankAlternatives(squat, FOR_LEGS, 'joint_pain', area);
  const names = (strains: boolean) =>
    ranked
      .filter((other) => strainsWhatHurts(other, area) === strains)
      .map(({ name }) => name)
      .join(', ');
  expect([names(false), names(true)]).toEqual([sparing, strainingIt]);
  expect(ranked.map(({ name }) => name).join(', ')).toBe([sparing, strainingIt].filter(Boolean).join(', '));
});

test('answers saved earlier say nothing about strains, and keep their order', () => {
  expect(rankAlternatives(squat, ALTERNATIVES, 'joint_pain', 'knee')[0]?.name).toBe('Step-up');
});

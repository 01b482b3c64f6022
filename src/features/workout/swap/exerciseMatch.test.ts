import type { Difficulty, Exercise } from '../../../api/training/exercises';
import { matchPercent, rankAlternatives } from './exerciseMatch';

const exercise = (
  name: string,
  equipment: string,
  difficulty: Difficulty = 'beginner',
  muscleGroup = 'Legs',
) => ({ id: name, name, equipment, difficulty, muscleGroup }) as Exercise;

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

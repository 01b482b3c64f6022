import type { CatalogueProgram } from './program';
import { LONGER } from './weekSteps';

export const endurance: CatalogueProgram = {
  id: 'prog-quvera-endurance',
  name: 'Quvera Endurance Builder',
  type: 'endurance',
  level: 'intermediate',
  durationWeeks: 8,
  description:
    'One day of intervals, one long easy day, one day of strength for your legs and trunk, and a relaxed ride or walk. Most of it is easy on purpose: that is what builds endurance. Every interval has a pace you can feel, so it suits a first 5 km as well as a faster one. An interval is added from week 3 and another one from week 6.',
  approach: 'makes your heart and lungs stronger with a few hard minutes and many easy ones',
  days: ['tue', 'thu', 'sat', 'sun'],
  weeks: LONGER,
  workouts: [
    {
      id: 'endurance-intervals',
      name: 'Intervals',
      note: 'Fast, then slow until you can talk again',
      intensity: 'intermediate',
      warmup: { 'march-in-place': 180, 'leg-swings': 20, 'hip-circles': 30 },
      main: [{ sets: 6, rest: 90, exercises: { run: 150 } }],
      cooldown: { 'easy-walk': 180, 'calf-stretch': 30, 'quad-stretch': 30 },
    },
    {
      id: 'endurance-strong-legs',
      name: 'Strength for the Long Way',
      note: 'Legs and trunk that do not tire',
      intensity: 'intermediate',
      warmup: { 'march-in-place': 120, 'hip-circles': 30, 'leg-swings': 20 },
      main: [
        { sets: 3, rest: 60, exercises: { 'reverse-lunge': [8, 10] } },
        { sets: 3, rest: 60, exercises: { 'single-leg-bridge': [8, 10] } },
        { sets: 3, rest: 45, exercises: { 'calf-raise': [12, 15] } },
        {
          title: 'Trunk',
          sets: 3,
          rest: 45,
          exercises: { plank: 45, 'side-plank': 20 },
        },
      ],
      cooldown: { 'hip-flexor-stretch': 30, 'figure-four-stretch': 30 },
    },
    {
      id: 'endurance-long-easy',
      name: 'Long and Easy',
      note: 'Slow enough to chat',
      intensity: 'beginner',
      warmup: { 'easy-walk': 180, 'ankle-circles': 20 },
      main: [{ sets: 5, rest: 30, exercises: { 'easy-run': 420 } }],
      cooldown: { 'calf-stretch': 30, 'hamstring-stretch': 30 },
    },
    {
      id: 'endurance-easy-ride',
      name: 'Loose Legs',
      note: 'Relaxed, by bike or on foot',
      intensity: 'beginner',
      isOptional: true,
      warmup: { 'march-in-place': 120, 'hip-circles': 30 },
      main: [{ sets: 3, rest: 60, exercises: { 'exercise-bike': 480 } }],
      cooldown: { 'quad-stretch': 30, 'hamstring-stretch': 30 },
    },
  ],
};

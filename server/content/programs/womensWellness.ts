import type { CatalogueProgram } from './program';
import { STEADY } from './weekSteps';

export const womensWellness: CatalogueProgram = {
  id: 'prog-quvera-womens-wellness',
  name: "Quvera Women's Wellness",
  type: 'wellness',
  level: 'beginner',
  durationWeeks: 12,
  description:
    'Three strength days for legs, posture and energy, and one quiet day to stretch and breathe. It leaves room for the days of your cycle on which you want less: move a workout or take the quiet one instead. Two dumbbells and a band are enough. During pregnancy and in the first months after a birth, ask your doctor first.',
  approach: 'gives you strength and energy on steady days, with a quiet day for recovery',
  days: ['mon', 'wed', 'fri', 'sun'],
  weeks: STEADY,
  workouts: [
    {
      id: 'womens-wellness-lower-core',
      name: 'Legs, Hips and Core',
      note: 'A strong centre',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'hip-circles': 30, 'cat-cow': 45 },
      main: [
        { sets: 3, rest: 75, exercises: { 'goblet-squat': [10, 12] } },
        { sets: 3, rest: 60, exercises: { 'dumbbell-glute-bridge': [10, 15] } },
        { sets: 3, rest: 45, exercises: { 'band-side-walk': [8, 10] } },
        {
          title: 'Core',
          sets: 3,
          rest: 45,
          exercises: { 'dead-bug': [6, 8], 'bird-dog': [6, 8] },
        },
      ],
      cooldown: { 'figure-four-stretch': 30, 'childs-pose': 45 },
    },
    {
      id: 'womens-wellness-upper-posture',
      name: 'Upper Body and Posture',
      note: 'Shoulders back, chest open',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'arm-circles': 30, 'open-book': 20 },
      main: [
        { sets: 3, rest: 60, exercises: { 'dumbbell-row': [10, 12] } },
        { sets: 3, rest: 60, exercises: { 'incline-push-up': [6, 10] } },
        { sets: 3, rest: 60, exercises: { 'dumbbell-shoulder-press': [8, 12] } },
        {
          title: 'Posture and arms',
          sets: 3,
          rest: 45,
          exercises: { 'band-pull-apart': [12, 15], 'dumbbell-curl': [10, 12] },
        },
      ],
      cooldown: { 'chest-stretch': 30, 'neck-release': 20 },
    },
    {
      id: 'womens-wellness-energy',
      name: 'Full Body Energy',
      note: 'Four exercises in turn',
      intensity: 'beginner',
      warmup: { 'step-touch': 90, 'shoulder-rolls': 30, 'leg-swings': 20 },
      main: [
        {
          title: 'Energy round',
          sets: 3,
          rest: 75,
          exercises: {
            'dumbbell-romanian-deadlift': [10, 12],
            'shadow-boxing': 45,
            'step-up': [8, 10],
            'band-row': [12, 15],
          },
        },
        { sets: 2, rest: 45, exercises: { plank: 30 } },
      ],
      cooldown: { 'hamstring-stretch': 30, 'hip-flexor-stretch': 30, 'belly-breathing': 60 },
    },
    {
      id: 'womens-wellness-restore',
      name: 'Stretch and Restore',
      note: 'Quiet, for every day of the month',
      intensity: 'beginner',
      isOptional: true,
      warmup: { 'belly-breathing': 90, 'cat-cow': 60 },
      main: [
        { sets: 2, rest: 15, exercises: { 'open-book': 45 } },
        { sets: 2, rest: 15, exercises: { 'hip-flexor-stretch': 45 } },
        { sets: 2, rest: 15, exercises: { 'figure-four-stretch': 45 } },
        { sets: 2, rest: 15, exercises: { 'childs-pose': 60 } },
      ],
      cooldown: { 'spinal-twist': 45, 'legs-up-the-wall': 150 },
    },
  ],
};

import type { CatalogueProgram } from './program';
import { STEADY } from './weekSteps';

export const fatLossReset: CatalogueProgram = {
  id: 'prog-quvera-fat-loss-reset',
  name: 'Quvera Fat Loss Reset',
  type: 'fat loss',
  level: 'beginner',
  durationWeeks: 12,
  description:
    'Three short whole-body workouts and one brisk walk a week, made for busy people who want to lose fat and keep it off. The first two weeks are lighter so that your joints get used to it. From week 3 you do every set, and from week 7 a few more repetitions. A pair of light dumbbells and a band are enough, or just your own bodyweight. During pregnancy and in the first months after a birth, ask your doctor first.',
  approach:
    'burns energy with whole-body workouts and brisk walks, and keeps your muscles while you lose fat',
  days: ['mon', 'wed', 'fri', 'sat'],
  weeks: STEADY,
  workouts: [
    {
      id: 'fat-loss-reset-full-body-one',
      name: 'Full Body One',
      note: 'Squat, push and pull',
      intensity: 'beginner',
      warmup: { 'march-in-place': 120, 'arm-circles': 30, 'hip-circles': 30 },
      main: [
        {
          title: 'Legs and chest',
          sets: 3,
          rest: 60,
          exercises: { 'goblet-squat': [10, 12], 'incline-push-up': [8, 12] },
        },
        {
          title: 'Hips and back',
          sets: 3,
          rest: 60,
          exercises: { 'dumbbell-romanian-deadlift': [10, 12], 'dumbbell-row': [10, 12] },
        },
        { sets: 3, rest: 30, exercises: { plank: 30 } },
        { sets: 3, rest: 30, exercises: { 'step-touch': 45 } },
      ],
      cooldown: { 'hamstring-stretch': 30, 'chest-stretch': 30, 'belly-breathing': 60 },
    },
    {
      id: 'fat-loss-reset-full-body-two',
      name: 'Full Body Two',
      note: 'Step up, press and row',
      intensity: 'beginner',
      warmup: { 'march-in-place': 120, 'shoulder-rolls': 30, 'leg-swings': 20 },
      main: [
        {
          title: 'Legs and shoulders',
          sets: 3,
          rest: 60,
          exercises: { 'step-up': [8, 10], 'dumbbell-shoulder-press': [8, 12] },
        },
        {
          title: 'Hips and back',
          sets: 3,
          rest: 60,
          exercises: { 'glute-bridge': [12, 15], 'band-row': [12, 15] },
        },
        { sets: 3, rest: 30, exercises: { 'dead-bug': [6, 8] } },
        { sets: 4, rest: 30, exercises: { 'shadow-boxing': 30 } },
      ],
      cooldown: { 'figure-four-stretch': 30, 'childs-pose': 45, 'belly-breathing': 60 },
    },
    {
      id: 'fat-loss-reset-circuit',
      name: 'Low-Impact Circuit',
      note: 'Keep moving, nothing jumps',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'hip-circles': 30, 'arm-circles': 30 },
      main: [
        {
          title: 'Four in turn',
          sets: 4,
          rest: 75,
          exercises: {
            'bodyweight-squat': [12, 15],
            'step-touch': 45,
            'counter-triceps-press': [8, 12],
            'shadow-boxing': 45,
          },
        },
        { sets: 3, rest: 30, exercises: { 'calf-raise': [12, 15] } },
      ],
      cooldown: { 'calf-stretch': 30, 'hip-flexor-stretch': 30, 'belly-breathing': 60 },
    },
    {
      id: 'fat-loss-reset-brisk-walk',
      name: 'Brisk Intervals',
      note: 'Fast, then easily, in turn',
      intensity: 'beginner',
      warmup: { 'easy-walk': 180, 'shoulder-rolls': 30 },
      main: [{ sets: 6, rest: 60, exercises: { 'brisk-walk': 150 } }],
      cooldown: { 'calf-stretch': 30, 'quad-stretch': 30 },
    },
  ],
};

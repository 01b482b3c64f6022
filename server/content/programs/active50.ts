import type { CatalogueProgram } from './program';
import { STEADY } from './weekSteps';

export const active50: CatalogueProgram = {
  id: 'prog-quvera-active-50',
  name: 'Quvera Active 50+',
  type: 'wellness',
  level: 'beginner',
  durationWeeks: 12,
  description:
    'Strong legs, a steady balance and joints that move freely, for people aged 50 and over who begin or come back to exercise. Every exercise can be done at home next to a chair or a wall, some of them on a mat. The first two weeks are lighter, and nothing in it jumps. Talk to your doctor first if you have not been active for a long time.',
  approach: 'trains the strength, balance and mobility that keep everyday life easy',
  days: ['mon', 'wed', 'fri'],
  weeks: STEADY,
  workouts: [
    {
      id: 'active-50-strong-legs',
      name: 'Strong Legs, Straight Back',
      note: 'Stand up, pull and reach',
      intensity: 'beginner',
      warmup: { 'march-in-place': 120, 'shoulder-rolls': 30, 'ankle-circles': 20 },
      main: [
        { sets: 3, rest: 75, exercises: { 'sit-to-stand': [8, 10] } },
        { sets: 3, rest: 60, exercises: { 'band-row': [10, 12] } },
        { sets: 3, rest: 60, exercises: { 'glute-bridge': [10, 12] } },
        { sets: 3, rest: 60, exercises: { 'incline-push-up': [6, 10] } },
        { sets: 2, rest: 45, exercises: { 'calf-raise': [10, 12] } },
      ],
      cooldown: { 'hamstring-stretch': 30, 'chest-stretch': 30, 'belly-breathing': 60 },
    },
    {
      id: 'active-50-balance',
      name: 'Balance and Mobility',
      note: 'Stand firm and move freely',
      intensity: 'beginner',
      warmup: { 'march-in-place': 120, 'hip-circles': 30, 'side-reach': 45 },
      main: [
        { sets: 3, rest: 30, exercises: { 'single-leg-stand': 20 } },
        { sets: 3, rest: 30, exercises: { 'heel-toe-walk': 30 } },
        { sets: 2, rest: 45, exercises: { clamshell: [10, 12] } },
        { sets: 2, rest: 45, exercises: { 'wall-slide': [8, 10] } },
        { sets: 2, rest: 45, exercises: { 'dead-bug': [5, 6] } },
      ],
      cooldown: { 'calf-stretch': 30, 'open-book': 30, 'belly-breathing': 60 },
    },
    {
      id: 'active-50-walk-carry',
      name: 'Walk, Step and Carry',
      note: 'Stairs and shopping bags get lighter',
      intensity: 'beginner',
      warmup: { 'easy-walk': 180, 'shoulder-rolls': 30 },
      main: [
        { sets: 4, rest: 60, exercises: { 'brisk-walk': 120 } },
        { sets: 2, rest: 60, exercises: { 'step-up': [6, 8] } },
        { sets: 2, rest: 60, exercises: { 'suitcase-carry': 30 } },
        { sets: 2, rest: 45, exercises: { 'dumbbell-curl': [10, 12] } },
      ],
      cooldown: { 'calf-stretch': 30, 'figure-four-stretch': 30 },
    },
  ],
};

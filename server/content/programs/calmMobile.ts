import type { CatalogueProgram } from './program';
import { AT_EASE } from './weekSteps';

export const calmMobile: CatalogueProgram = {
  id: 'prog-quvera-calm-mobile',
  name: 'Quvera Calm & Mobile',
  type: 'mobility',
  level: 'beginner',
  durationWeeks: 6,
  description:
    'Six short sessions that loosen stiff hips, shoulders and backs and end with quiet breathing. There are no fixed days: take the next one whenever your body asks for it, in the morning or as the last thing before bed. You need a mat, a towel and a wall.',
  approach: 'loosens your body and calms your breath, so that you move more freely and wind down more easily',
  days: null,
  weeks: AT_EASE,
  workouts: [
    {
      id: 'calm-mobile-morning',
      name: 'Morning Loosener',
      note: 'Wake up every joint',
      intensity: 'beginner',
      warmup: { 'march-in-place': 60, 'shoulder-rolls': 45 },
      main: [
        { sets: 2, rest: 10, exercises: { 'cat-cow': 60 } },
        { sets: 2, rest: 10, exercises: { 'hip-circles': 45 } },
        { sets: 2, rest: 10, exercises: { 'open-book': 45 } },
        { sets: 2, rest: 15, exercises: { cobra: 30 } },
      ],
      cooldown: { 'childs-pose': 60, 'belly-breathing': 60 },
    },
    {
      id: 'calm-mobile-hips',
      name: 'Free Hips',
      note: 'After a long day of sitting',
      intensity: 'beginner',
      warmup: { 'hip-circles': 60, 'leg-swings': 20 },
      main: [
        { sets: 2, rest: 10, exercises: { 'hip-flexor-stretch': 45 } },
        { sets: 2, rest: 10, exercises: { 'figure-four-stretch': 45 } },
        { sets: 2, rest: 10, exercises: { 'hamstring-stretch': 45 } },
        { sets: 2, rest: 15, exercises: { 'glute-bridge': [10, 12] } },
      ],
      cooldown: { 'spinal-twist': 45, 'belly-breathing': 90 },
    },
    {
      id: 'calm-mobile-desk-relief',
      name: 'Desk Relief',
      note: 'Neck, shoulders and upper back',
      intensity: 'beginner',
      warmup: { 'shoulder-rolls': 60, 'side-reach': 60 },
      main: [
        { sets: 2, rest: 10, exercises: { 'neck-release': 30 } },
        { sets: 2, rest: 10, exercises: { 'chest-stretch': 45 } },
        { sets: 2, rest: 15, exercises: { 'wall-slide': [8, 10] } },
        { sets: 2, rest: 15, exercises: { 'shoulder-blade-squeeze': [8, 10] } },
      ],
      cooldown: { 'seated-forward-rest': 60, 'belly-breathing': 90 },
    },
    {
      id: 'calm-mobile-evening',
      name: 'Evening Wind-Down',
      note: 'Slow down before you sleep',
      intensity: 'beginner',
      warmup: { 'belly-breathing': 120, 'side-reach': 60 },
      main: [
        { sets: 2, rest: 15, exercises: { 'knee-to-chest': 45 } },
        { sets: 2, rest: 15, exercises: { 'spinal-twist': 60 } },
        { sets: 2, rest: 15, exercises: { 'childs-pose': 60 } },
      ],
      cooldown: { 'legs-up-the-wall': 300 },
    },
    {
      id: 'calm-mobile-flow',
      name: 'Full Body Flow',
      note: 'One movement leads to the next',
      intensity: 'beginner',
      warmup: { 'cat-cow': 60, 'hip-circles': 45 },
      main: [
        {
          title: 'Flow',
          sets: 4,
          rest: 30,
          exercises: { 'downward-dog': 30, cobra: 20, 'childs-pose': 30 },
        },
        { sets: 2, rest: 10, exercises: { 'hip-flexor-stretch': 30 } },
        { sets: 2, rest: 10, exercises: { 'open-book': 30 } },
      ],
      cooldown: { 'spinal-twist': 45, 'belly-breathing': 90 },
    },
    {
      id: 'calm-mobile-balance',
      name: 'Balance and Breath',
      note: 'Steady feet, quiet head',
      intensity: 'beginner',
      warmup: { 'march-in-place': 60, 'ankle-circles': 30 },
      main: [
        { sets: 3, rest: 15, exercises: { 'single-leg-stand': 30 } },
        { sets: 3, rest: 15, exercises: { 'heel-toe-walk': 45 } },
        { sets: 2, rest: 15, exercises: { 'bird-dog': [6, 8] } },
        { sets: 2, rest: 10, exercises: { 'calf-stretch': 30 } },
      ],
      cooldown: { 'seated-forward-rest': 60, 'belly-breathing': 150 },
    },
  ],
};

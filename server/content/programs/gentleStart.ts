import type { CatalogueProgram } from './program';
import { AT_EASE } from './weekSteps';

export const gentleStart: CatalogueProgram = {
  id: 'prog-quvera-gentle-start',
  name: 'Quvera Gentle Start',
  type: 'wellness',
  level: 'beginner',
  durationWeeks: 6,
  description:
    'Comfortable, easy movement and guided breathing. There is no target to push through: choose your own pace, and rest or stop whenever you like. If you have a medical condition, an injury or a concern, ask your doctor before you begin. Stop and get help if you feel pain, pressure in your chest, dizziness or unusual shortness of breath.',
  approach: 'keeps to comfortable, easy movement and quiet breathing, without anything hard or hasty',
  days: ['mon', 'wed', 'fri'],
  weeks: AT_EASE,
  isEasyForAll: true,
  workouts: [
    {
      id: 'gentle-start-easy-movement',
      name: 'Easy Movement',
      note: 'From a chair, at your own pace',
      intensity: 'beginner',
      warmup: { 'seated-march': 90, 'shoulder-rolls': 45 },
      main: [
        { sets: 2, rest: 60, exercises: { 'sit-to-stand': [5, 8] } },
        { sets: 2, rest: 45, exercises: { 'shoulder-blade-squeeze': [8, 10] } },
        { sets: 2, rest: 45, exercises: { 'heel-dig-bridge': [6, 8] } },
        { sets: 2, rest: 45, exercises: { clamshell: [6, 8] } },
      ],
      cooldown: { 'seated-forward-rest': 45, 'belly-breathing': 120 },
    },
    {
      id: 'gentle-start-walk',
      name: 'Walk and Breathe',
      note: 'As slow as you like, with pauses',
      intensity: 'beginner',
      warmup: { 'shoulder-rolls': 45, 'ankle-circles': 30 },
      main: [{ sets: 3, rest: 60, exercises: { 'easy-walk': 180 } }],
      cooldown: { 'calf-stretch': 20, 'belly-breathing': 150 },
    },
    {
      id: 'gentle-start-stretch',
      name: 'Stretch and Settle',
      note: 'Loosen up and let go',
      intensity: 'beginner',
      warmup: { 'shoulder-rolls': 45, 'side-reach': 60 },
      main: [
        { sets: 2, rest: 20, exercises: { 'hamstring-stretch': 30 } },
        { sets: 2, rest: 20, exercises: { 'figure-four-stretch': 30 } },
        { sets: 2, rest: 20, exercises: { 'chest-stretch': 30 } },
        { sets: 2, rest: 20, exercises: { 'open-book': 30 } },
      ],
      cooldown: { 'seated-forward-rest': 45, 'belly-breathing': 150 },
    },
  ],
};

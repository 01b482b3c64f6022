import type { CatalogueProgram } from './program';
import { WAVES } from './weekSteps';

export const athleticPerformance: CatalogueProgram = {
  id: 'prog-quvera-athletic-performance',
  name: 'Quvera Athletic Performance',
  type: 'strength',
  level: 'advanced',
  durationWeeks: 8,
  description:
    'Power, speed and strength for people who play a sport. The days are numbered instead of named, so that you can build them around your matches: keep the day before a match free. Jumps and sprints come first, while you are fresh, and weeks 4 and 8 are lighter.',
  approach: 'makes you faster, more powerful and harder to injure in your sport',
  days: [1, 2, 4, 5],
  weeks: WAVES,
  workouts: [
    {
      id: 'athletic-performance-power-legs',
      name: 'Power and Legs',
      note: 'Jump high, then squat',
      intensity: 'advanced',
      warmup: { 'brisk-walk': 180, 'leg-swings': 20, 'bodyweight-squat': 10 },
      main: [
        { sets: 4, rest: 90, exercises: { 'squat-jump': 15 } },
        { sets: 4, rest: 150, exercises: { 'back-squat': [5, 6] } },
        { sets: 3, rest: 90, exercises: { 'dumbbell-split-squat': [6, 8] } },
        { sets: 3, rest: 60, exercises: { 'dumbbell-calf-raise': [12, 15] } },
        { sets: 3, rest: 45, exercises: { 'side-plank': 30 } },
      ],
      cooldown: { 'quad-stretch': 30, 'hip-flexor-stretch': 30 },
    },
    {
      id: 'athletic-performance-upper',
      name: 'Upper Body Power',
      note: 'Push and pull with speed',
      intensity: 'advanced',
      warmup: { 'shadow-boxing': 120, 'arm-circles': 30, 'band-pull-apart': 15 },
      main: [
        { sets: 4, rest: 120, exercises: { 'overhead-press': [5, 6] } },
        { sets: 4, rest: 120, exercises: { 'pull-up': [5, 8] } },
        {
          title: 'Chest and back',
          sets: 3,
          rest: 75,
          exercises: { 'dumbbell-bench-press': [8, 10], 'dumbbell-row': [8, 10] },
        },
        { sets: 3, rest: 45, exercises: { 'cable-press-out': [8, 10] } },
      ],
      cooldown: { 'chest-stretch': 30, 'childs-pose': 45 },
    },
    {
      id: 'athletic-performance-speed',
      name: 'Speed and Agility',
      note: 'Short, fast and fully rested',
      intensity: 'advanced',
      warmup: { 'easy-run': 180, 'leg-swings': 20, 'hip-circles': 30 },
      main: [
        { sets: 4, rest: 60, exercises: { skater: 20 } },
        { sets: 6, rest: 90, exercises: { 'fast-run': 20 } },
        { sets: 3, rest: 60, exercises: { 'mountain-climber': 30 } },
      ],
      cooldown: { 'easy-walk': 180, 'calf-stretch': 30, 'hamstring-stretch': 30 },
    },
    {
      id: 'athletic-performance-posterior',
      name: 'Hips and Trunk',
      note: 'The engine behind every sprint',
      intensity: 'advanced',
      warmup: { 'march-in-place': 120, 'hip-circles': 30, 'glute-bridge': 12 },
      main: [
        { sets: 3, rest: 150, exercises: { deadlift: [5, 6] } },
        { sets: 4, rest: 75, exercises: { 'kettlebell-swing': [12, 15] } },
        { sets: 3, rest: 75, exercises: { 'towel-leg-curl': [8, 10] } },
        { sets: 3, rest: 45, exercises: { 'suitcase-carry': 30 } },
        { sets: 3, rest: 45, exercises: { plank: 45 } },
      ],
      cooldown: { 'hamstring-stretch': 30, 'figure-four-stretch': 30 },
    },
  ],
};

import type { CatalogueProgram } from './program';
import { STEADY } from './weekSteps';

export const strengthBasics: CatalogueProgram = {
  id: 'prog-quvera-strength-basics',
  name: 'Quvera Strength Basics',
  type: 'strength',
  level: 'beginner',
  durationWeeks: 12,
  description:
    'Three whole-body workouts that teach the movements everything else is built on: squat, hinge, push, pull and carry. A pair of dumbbells and a band are enough, at home or in a gym. You begin with two sets of everything, learn the technique in the first two weeks and add work from there.',
  approach: 'trains your whole body in every session, which builds muscle and good technique on few days',
  days: ['mon', 'wed', 'fri'],
  weeks: STEADY,
  workouts: [
    {
      id: 'strength-basics-squat-push',
      name: 'Squat and Push',
      note: 'Legs, chest and back',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'arm-circles': 30, 'hip-circles': 30 },
      main: [
        { sets: 3, rest: 90, exercises: { 'goblet-squat': [8, 12] } },
        { sets: 3, rest: 75, exercises: { 'dumbbell-floor-press': [8, 12] } },
        { sets: 3, rest: 60, exercises: { 'dumbbell-row': [8, 12] } },
        { sets: 3, rest: 45, exercises: { 'glute-bridge': [12, 15] } },
        { sets: 3, rest: 45, exercises: { plank: 30 } },
      ],
      cooldown: { 'quad-stretch': 30, 'chest-stretch': 30 },
    },
    {
      id: 'strength-basics-hinge-press',
      name: 'Hinge and Press',
      note: 'Hips, shoulders and back',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'shoulder-rolls': 30, 'leg-swings': 20 },
      main: [
        { sets: 3, rest: 90, exercises: { 'dumbbell-romanian-deadlift': [8, 12] } },
        { sets: 3, rest: 75, exercises: { 'dumbbell-shoulder-press': [8, 12] } },
        { sets: 3, rest: 60, exercises: { 'band-row': [12, 15] } },
        { sets: 3, rest: 60, exercises: { 'step-up': [8, 10] } },
        { sets: 3, rest: 45, exercises: { 'dead-bug': [6, 8] } },
      ],
      cooldown: { 'hamstring-stretch': 30, 'childs-pose': 45 },
    },
    {
      id: 'strength-basics-lunge-arms',
      name: 'Lunge, Pull and Arms',
      note: 'One leg at a time, then arms',
      intensity: 'beginner',
      warmup: { 'march-in-place': 90, 'arm-circles': 30, 'hip-circles': 30 },
      main: [
        { sets: 3, rest: 75, exercises: { 'reverse-lunge': [6, 8] } },
        { sets: 3, rest: 75, exercises: { 'incline-push-up': [8, 12] } },
        { sets: 3, rest: 60, exercises: { 'dumbbell-row': [8, 12] } },
        {
          title: 'Arms',
          sets: 3,
          rest: 60,
          exercises: { 'dumbbell-curl': [10, 12], 'overhead-triceps-extension': [10, 12] },
        },
        { sets: 2, rest: 45, exercises: { 'suitcase-carry': 30 } },
      ],
      cooldown: { 'hip-flexor-stretch': 30, 'chest-stretch': 30 },
    },
  ],
};

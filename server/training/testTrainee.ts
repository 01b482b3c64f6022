import type { Trainee } from './workout/trainee';

/** For tests, which tell what matters to them. */
export const anybody: Trainee = {
  goals: ['Stay Active'],
  level: 'beginner',
  gender: 'male',
  age: 30,
  daysPerWeek: null,
  preferredDays: [],
  sessionMinutes: null,
  equipment: null,
  healthIsUnknown: false,
  conditions: [],
  injuries: [],
  heightCm: null,
  weightKg: null,
  targetWeightKg: null,
  isTooLight: false,
  weightIsWithheld: false,
};

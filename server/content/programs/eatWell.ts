import type { CatalogueProgram } from './program';
import { AT_EASE } from './weekSteps';

export const eatWell: CatalogueProgram = {
  id: 'prog-quvera-eat-well',
  name: 'Quvera Eat Well Basics',
  type: 'nutrition',
  level: 'beginner',
  durationWeeks: 4,
  description:
    'One small habit a week for the food you already cook. Week 1: dal, curd, paneer, eggs, fish or another source of protein with every meal. Week 2: half of your plate is vegetables. Week 3: water, buttermilk or plain tea instead of sweet drinks. Week 4: a regular dinner, two hours before you sleep.',
  approach: 'builds one eating habit after another',
  days: null,
  weeks: AT_EASE,
  workouts: [],
};

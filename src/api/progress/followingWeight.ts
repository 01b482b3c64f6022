import type { QueryKey } from '@tanstack/react-query';
import { ONBOARDING_PROFILE_KEY } from '../account/onboarding';
import { NUTRITION_TARGETS_KEY } from '../nutrition/nutritionTargets';
import { PLANS_KEY } from '../training/plans';
import { HEALTHSPAN_KEY } from './healthspan';
import { PROGRESS_KEY } from './progress';

/** What the server answers otherwise once a member weighs more or less, wherever the weight came from. */
export const FOLLOWING_WEIGHT: QueryKey[] = [
  PROGRESS_KEY,
  HEALTHSPAN_KEY,
  ONBOARDING_PROFILE_KEY,
  PLANS_KEY,
  NUTRITION_TARGETS_KEY,
];

import type { HealthspanAnswers } from '../../../src/api/progress/healthspan';
import type { Sex } from './sex';

type Activity = NonNullable<HealthspanAnswers['activity']>;

const FREQUENCY = { never: 0, less_than_weekly: 0, weekly: 1, two_three_weekly: 2, almost_daily: 3 };
const INTENSITY = { easy: 0, breathless: 5, near_exhaustion: 10 };
const DURATION = { under_15: 1, from_15_to_29: 1, from_30_to_60: 1.5, over_60: 1.5 };

/** From 0 to 45. */
export const activityIndex = ({ frequency, intensity, duration }: Activity) =>
  intensity && duration ? FREQUENCY[frequency] * INTENSITY[intensity] * DURATION[duration] : 0;

/** Med Sci Sports Exerc 2011;43:2024, the model without a test on the treadmill. */
const VO2MAX = {
  male: { base: 100.27, age: 0.296, waist: 0.369, pulse: 0.155, activity: 0.226 },
  female: { base: 74.736, age: 0.247, waist: 0.259, pulse: 0.114, activity: 0.198 },
};

type Body = { age: number; waistCm: number; restingHr: number; activity: Activity };

/** In mL/kg/min. */
export const estimateVo2max = (sex: Sex, { age, waistCm, restingHr, activity }: Body) => {
  const by = VO2MAX[sex];
  const lost = by.age * age + by.waist * waistCm + by.pulse * restingHr;
  return by.base - lost + by.activity * activityIndex(activity);
};

/** PLoS One 2013;8:e64319, table 2: of the people in the middle of each ten years, the first being 25. */
const AVERAGES = {
  male: [54.4, 49.1, 47.2, 42.6, 39.2, 35.3],
  female: [43.0, 40.0, 38.4, 34.4, 31.1, 28.3],
};
const FIRST_AGE = 25;
const YEARS_BETWEEN = 10;

export const FITNESS_AGES = { youngest: 20, oldest: 90 };

type FitnessAge = { years: number; bound: 'under' | 'over' | null };

/** The age whose average this is, on straight lines between the known ones. */
export const fitnessAgeOf = (sex: Sex, vo2max: number): FitnessAge => {
  const averages = AVERAGES[sex];
  const lower = averages.findIndex((average, place) => place > 0 && average <= vo2max);
  // The outer lines go on beyond the ages that were measured.
  const place = lower < 0 ? averages.length - 1 : lower;
  const [above, below] = [averages[place - 1]!, averages[place]!];
  const years = FIRST_AGE + YEARS_BETWEEN * (place - 1 + (above - vo2max) / (above - below));
  const { youngest, oldest } = FITNESS_AGES;
  if (years < youngest) return { years: youngest, bound: 'under' };
  if (years > oldest) return { years: oldest, bound: 'over' };
  return { years, bound: null };
};

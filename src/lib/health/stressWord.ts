export type StressWord = 'low' | 'moderate' | 'high';

/** The level of a stress score from 0 to 100. */
export const stressWord = (score: number): StressWord => {
  if (score < 34) return 'low';
  return score < 67 ? 'moderate' : 'high';
};

import { HEALTHY_BMI } from '../../health/bodyMassIndex';
import type { Trainee } from '../../training/workout/trainee';

const ADULT_AGE = 18;

/** For members who have withdrawn the consent to it. */
export const NOT_RATED = 'Not rated: health consent withdrawn';

/** From a value on. */
const BMI_BANDS: [from: number, words: string][] = [
  [27.5, 'Above the healthy range'],
  [HEALTHY_BMI.most, 'A little above the healthy range'],
  [HEALTHY_BMI.least, 'In the healthy range'],
  [0, 'Below the healthy range'],
];

export const bmiBand = (bmi: number, age: number | null) =>
  age !== null && age < ADULT_AGE
    ? 'The usual limits are for adults'
    : BMI_BANDS.find(([from]) => bmi >= from)![1];

const HIGH_RATIO = { male: 0.9, female: 0.85 };

/** None as long as the member's gender isn't known: then the app asks for it. */
export const waistToHipBand = (ratio: number, gender: Trainee['gender']) => {
  if (!gender) return null;
  if (gender === 'other') return 'The usual limits are for women and men';
  return ratio >= HIGH_RATIO[gender] ? 'Above the healthy range' : 'In the healthy range';
};

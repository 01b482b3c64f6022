import type { Sex } from './sex';

/** Circulation 2008;117:743, the model that needs no laboratory. */
const FACTORS = {
  male: {
    age: 3.11296,
    bmi: 0.79277,
    systolic: { untreated: 1.85508, treated: 1.92672 },
    smoking: 0.70953,
    diabetes: 0.5316,
  },
  female: {
    age: 2.72107,
    bmi: 0.51125,
    systolic: { untreated: 2.81291, treated: 2.88267 },
    smoking: 0.61868,
    diabetes: 0.77763,
  },
};

/** What the member is held against: somebody who neither smokes, nor has diabetes, nor takes medicine. */
export const IDEAL = { bmi: 22.5, systolic: 125 };

export const HEART_AGES = { youngest: 30, oldest: 74 };

/** With all that harms a heart, the formula goes far beyond any human age. */
const OLDEST_HEART = 100;

type Heart = {
  age: number;
  bmi: number;
  systolic: number;
  isTreated: boolean;
  smokes: boolean;
  hasDiabetes: boolean;
};

/** The age at which an ideal heart has the same risk. */
export const heartAgeOf = (sex: Sex, { age, bmi, systolic, isTreated, smokes, hasDiabetes }: Heart) => {
  const by = FACTORS[sex];
  const risk =
    by.age * Math.log(age) +
    by.bmi * Math.log(bmi) +
    by.systolic[isTreated ? 'treated' : 'untreated'] * Math.log(systolic) +
    (smokes ? by.smoking : 0) +
    (hasDiabetes ? by.diabetes : 0);
  const ofIdeal = by.bmi * Math.log(IDEAL.bmi) + by.systolic.untreated * Math.log(IDEAL.systolic);
  return Math.min(OLDEST_HEART, Math.exp((risk - ofIdeal) / by.age));
};

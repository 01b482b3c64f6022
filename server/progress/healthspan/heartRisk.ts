import type { Healthspan } from '../../../src/api/progress/healthspan';
import type { Sex } from './sex';

type Factors = {
  age: number;
  bmi: number;
  systolic: number;
  smoking: number;
  /** What each of them adds or takes away with every year of age. */
  withAge: { bmi: number; systolic: number; smoking: number };
  /** The share of people without any of these who stay well for ten years. */
  staysWell: number;
  /** Fits the risk to what is known of South Asia. */
  region: { shift: number; slope: number };
};

/** Lancet Glob Health 2019;7:e1332, the model without laboratory; the region by the authors' figures for 2017. */
const FACTORS: Record<Sex, { heartAttack: Factors; stroke: Factors }> = {
  male: {
    heartAttack: {
      age: 0.073593,
      bmi: 0.0337219,
      systolic: 0.0133937,
      smoking: 0.5954767,
      withAge: { bmi: -0.0010432, systolic: -0.0001837, smoking: -0.0200831 },
      staysWell: 0.9544258,
      region: { shift: -0.208116, slope: 0.988458 },
    },
    stroke: {
      age: 0.097674,
      bmi: 0.0159518,
      systolic: 0.0227294,
      smoking: 0.4999862,
      withAge: { bmi: -0.0003516, systolic: -0.0004374, smoking: -0.0153895 },
      staysWell: 0.984826,
      region: { shift: -1.365513, slope: 0.528911 },
    },
  },
  female: {
    heartAttack: {
      age: 0.1049418,
      bmi: 0.0257616,
      systolic: 0.016726,
      smoking: 1.093132,
      withAge: { bmi: -0.0006537, systolic: -0.0001966, smoking: -0.0343739 },
      staysWell: 0.9887124,
      region: { shift: -0.429953, slope: 0.697667 },
    },
    stroke: {
      age: 0.1046105,
      bmi: 0.0036406,
      systolic: 0.0216741,
      smoking: 0.7399405,
      withAge: { bmi: -0.0000129, systolic: -0.0005311, smoking: -0.0203997 },
      staysWell: 0.9885706,
      region: { shift: -1.056442, slope: 0.579531 },
    },
  },
};

export const RISK_AGES = { youngest: 40, oldest: 74 };

type Person = { age: number; bmi: number; systolic: number; smokes: boolean };

const riskBy = (by: Factors, person: Person) => {
  // All figures are held against those of the people whom the model starts from.
  const age = person.age - 60;
  const bmi = person.bmi - 25;
  const systolic = person.systolic - 120;
  const smoking = person.smokes ? 1 : 0;
  const withAge = by.withAge.bmi * bmi + by.withAge.systolic * systolic + by.withAge.smoking * smoking;
  const sum = by.age * age + by.bmi * bmi + by.systolic * systolic + by.smoking * smoking + age * withAge;
  const { shift, slope } = by.region;
  return 1 - Math.exp(-Math.exp(shift + slope * (sum + Math.log(-Math.log(by.staysWell)))));
};

/** The chance of a heart attack or a stroke in the next ten years, in percent. */
export const heartRiskOf = (sex: Sex, person: Person) => {
  const { heartAttack, stroke } = FACTORS[sex];
  return 100 * (1 - (1 - riskBy(heartAttack, person)) * (1 - riskBy(stroke, person)));
};

export const riskBand = (percent: number): NonNullable<Healthspan['risk']['band']> => {
  if (percent < 5) return '<5';
  if (percent < 10) return '5-10';
  if (percent < 20) return '10-20';
  return percent < 30 ? '20-30' : '>=30';
};

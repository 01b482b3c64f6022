import type { OnboardingProfile } from '../../../src/api/account/onboarding';
import type { Healthspan, HealthspanAnswers, HeartDriver } from '../../../src/api/progress/healthspan';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { activityIndex, estimateVo2max, FITNESS_AGES, fitnessAgeOf } from './fitnessAge';
import { HEART_AGES, heartAgeOf, IDEAL } from './heartAge';
import { heartRiskOf, RISK_AGES, riskBand } from './heartRisk';
import type { Sex } from './sex';

/** What the estimates rest on, unrounded; null is what nobody has told. */
export type KnownHealth = {
  age: number | null;
  gender: OnboardingProfile['gender'] | null;
  waistCm: number | null;
  restingHr: number | null;
  bmi: number | null;
  /** Of a watch or a test, not estimated. */
  vo2max: { value: number; at: string } | null;
  /** The mean of some readings. */
  pressure: { systolic: number; diastolic: number; readings: number } | null;
  conditions: { heart: boolean; diabetes: boolean } | null;
  answers: HealthspanAnswers;
};

type Ages = { youngest: number; oldest: number };

const isBeyond = (age: number | null, { youngest, oldest }: Ages) =>
  age !== null && (age < youngest || age > oldest);

/** The names of what is missing, in the order given. */
const missingOf = <Name extends string>(needed: Record<Name, unknown>) =>
  (Object.keys(needed) as Name[]).filter((name) => needed[name] == null);

const rounded = (value: number | null) => (value === null ? null : Math.round(value));
const inTenths = (value: number | null) => (value === null ? null : roundToTenths(value));

const sexOf = ({ gender }: KnownHealth): Sex | null => (gender === 'other' ? null : gender);

const fitnessOf = (known: KnownHealth): Healthspan['fitness'] => {
  const { age, waistCm, restingHr, vo2max: measured, answers } = known;
  const { activity = null } = answers;
  const sex = sexOf(known);
  const inputs = {
    waistCm: inTenths(waistCm),
    restingHr: rounded(restingHr),
    // A third of the index, which ends at 45.
    paIndex: activity && roundToTenths(activityIndex(activity) / 3),
  };
  const without = { fitnessAge: null, vo2max: null, inputs, missing: [] };
  if (isBeyond(age, FITNESS_AGES)) return { ...without, status: 'out_of_range' };

  const hasBody = age !== null && sex && waistCm !== null && restingHr !== null && activity;
  const estimated = hasBody ? estimateVo2max(sex, { age, waistCm, restingHr, activity }) : null;
  const vo2max = measured?.value ?? estimated;
  if (age === null || !sex || vo2max === null) {
    const missing = measured
      ? missingOf({ age, sex })
      : missingOf({ age, sex, waist: waistCm, resting_hr: restingHr, activity });
    return { ...without, status: 'missing_inputs', missing };
  }
  const { years, bound } = fitnessAgeOf(sex, vo2max);
  return {
    ...without,
    status: 'ready',
    fitnessAge: Math.round(years),
    bound,
    vo2max: roundToTenths(vo2max),
    vo2Source: measured ? 'measured' : 'estimated',
    vo2At: measured?.at ?? null,
  };
};

const heartOf = (known: KnownHealth): Healthspan['heart'] => {
  const { age, bmi, pressure, conditions, answers } = known;
  const { smoking = null, bpMedication = null } = answers;
  const sex = sexOf(known);
  const inputs = {
    systolic: rounded(pressure?.systolic ?? null),
    diastolic: rounded(pressure?.diastolic ?? null),
    bpReadings: pressure?.readings ?? 0,
    bmi: inTenths(bmi),
    smoker: smoking === 'current',
    bpTreated: bpMedication === true,
    diabetes: conditions?.diabetes === true,
  };
  const without = { heartAge: null, drivers: [], inputs, missing: [] };
  if (conditions?.heart) return { ...without, status: 'heart_condition' };
  if (isBeyond(age, HEART_AGES)) return { ...without, status: 'out_of_range' };
  const isKnown = smoking !== null && bpMedication !== null && conditions;
  if (age === null || !sex || !pressure || bmi === null || !isKnown) {
    const missing = missingOf({
      age,
      sex,
      blood_pressure: pressure,
      height_weight: bmi,
      smoking,
      bp_medication: bpMedication,
      health_answers: conditions,
    });
    return { ...without, status: 'missing_inputs', missing };
  }
  const { smoker: smokes, bpTreated: isTreated, diabetes: hasDiabetes } = inputs;
  const heart = { age, bmi, systolic: pressure.systolic, isTreated, smokes, hasDiabetes };
  // By the figures that stand beside them: nobody should read that 125 lies above 125.
  const drivers: Record<HeartDriver, boolean> = {
    blood_pressure: inputs.systolic! > IDEAL.systolic,
    bp_medication: isTreated,
    bmi: inputs.bmi! > IDEAL.bmi,
    smoking: smokes,
    diabetes: hasDiabetes,
  };
  return {
    ...without,
    status: 'ready',
    heartAge: Math.round(heartAgeOf(sex, heart)),
    drivers: (Object.keys(drivers) as HeartDriver[]).filter((driver) => drivers[driver]),
  };
};

const riskOf = (known: KnownHealth): Healthspan['risk'] => {
  const { age, bmi, pressure, conditions, answers } = known;
  const { smoking = null } = answers;
  const sex = sexOf(known);
  const diabetesNotIncluded = conditions?.diabetes === true;
  const without = { riskPct: null, band: null, diabetesNotIncluded, missing: [] };
  if (conditions?.heart) return { ...without, status: 'heart_condition' };
  if (isBeyond(age, RISK_AGES)) return { ...without, status: 'out_of_range' };
  if (age === null || !sex || !pressure || bmi === null || smoking === null) {
    const missing = missingOf({ age, sex, blood_pressure: pressure, height_weight: bmi, smoking });
    return { ...without, status: 'missing_inputs', missing };
  }
  const person = { age, bmi, systolic: pressure.systolic, smokes: smoking === 'current' };
  const riskPct = Math.round(heartRiskOf(sex, person));
  return { ...without, status: 'ready', riskPct, band: riskBand(riskPct) };
};

export const estimatesFrom = (known: KnownHealth): Pick<Healthspan, 'fitness' | 'heart' | 'risk'> => ({
  fitness: fitnessOf(known),
  heart: heartOf(known),
  risk: riskOf(known),
});

const NOTHING: KnownHealth = {
  age: null,
  gender: null,
  waistCm: null,
  restingHr: null,
  bmi: null,
  vo2max: null,
  pressure: null,
  conditions: null,
  answers: {},
};

/** For whoever has taken back the consent to the use of their health data. */
export const stoppedEstimates = (): ReturnType<typeof estimatesFrom> => {
  const { fitness, heart, risk } = estimatesFrom(NOTHING);
  const stopped = { status: 'consent_withdrawn' as const, missing: [] };
  return {
    fitness: { ...fitness, ...stopped },
    heart: { ...heart, ...stopped },
    risk: { ...risk, ...stopped },
  };
};

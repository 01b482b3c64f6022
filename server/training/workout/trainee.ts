import type { OnboardingProfile } from '../../../src/api/account/onboarding';
import type { Difficulty } from '../../../src/api/training/exercises';
import type { TrainingEquipment } from '../../../src/api/training/workoutSettings';
import { isHeartCondition } from '../../../src/lib/account/assessmentOptions';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { Strain } from '../../content/exercises/exercise';
import { aimsTooLow, bodyMassIndex, isTooLight } from '../../health/bodyMassIndex';
import { mayUseHealth } from '../../health/healthConsent';
import { type KnownBody, knownBody } from '../../health/knownBody';
import { type KnownHealth, knownHealth } from '../../health/knownHealth';
import type { Db } from '../../store/database';

/** What every workout is fitted to, from the moment at which the member tells it or takes it back. */
type CountsAtOnce = KnownBody &
  KnownHealth & {
    age: number | null;
    sessionMinutes: number | null;
    /** Null while nothing is known about it. */
    equipment: TrainingEquipment[] | null;
    targetWeightKg: number | null;
    /** They have no weight to lose. */
    isTooLight: boolean;
    /** The consent to look at it was taken back. */
    weightIsWithheld: boolean;
  };

/**
 * What the next plan is chosen by. The present one keeps the level and the goals with which it began (`StoredPlan`), and gets
 * other training days from its next week on (`followProgram`).
 */
type CountsFromNextPlan = {
  goals: string[];
  level: Difficulty | null;
  gender: OnboardingProfile['gender'] | null;
  daysPerWeek: number | null;
  preferredDays: Weekday[];
};

/** A member as the rules of training see them. */
export type Trainee = CountsAtOnce & CountsFromNextPlan;

export const ageOn = (today: string, dateOfBirth: string) => {
  const years = Number(today.slice(0, 4)) - Number(dateOfBirth.slice(0, 4));
  return today.slice(5) < dateOfBirth.slice(5) ? years - 1 : years;
};

export const traineeOf = (db: Db, memberId: string, today: string): Trainee => {
  const answers = db.assessments.find({ memberId });
  const preferences = db.trainingPreferences.find({ memberId });
  const body = knownBody(db, memberId);
  const atOnce: CountsAtOnce = {
    ...body,
    ...knownHealth(db, memberId),
    age: answers?.dateOfBirth ? ageOn(today, answers.dateOfBirth) : null,
    sessionMinutes: preferences?.sessionMinutes ?? answers?.sessionLengthMinutes ?? null,
    equipment: preferences?.equipment ?? null,
    targetWeightKg: answers?.targetWeightKg ?? null,
    isTooLight: isTooLight(body),
    weightIsWithheld: !mayUseHealth(db, memberId),
  };
  const fromNextPlan: CountsFromNextPlan = {
    goals: answers?.goals ?? [],
    level: answers?.trainingLevel ?? null,
    gender: answers?.gender ?? null,
    // Whoever names the days has told how many they are.
    daysPerWeek: answers?.trainingDaysPerWeek ?? (preferences?.trainingDays.length || null),
    preferredDays: preferences?.trainingDays ?? [],
  };
  return { ...atOnce, ...fromNextPlan };
};

const ADULT_AGE = 18;

export const isGrowing = ({ age }: Pick<Trainee, 'age'>) => (age ?? ADULT_AGE) < ADULT_AGE;

/** To lose weight would harm them, or nobody may look whether it does. */
export const hasNoneToLose = (trainee: Trainee) =>
  trainee.isTooLight || trainee.weightIsWithheld || aimsTooLow(trainee);

/** Nobody helps them to lose weight, or praises them for it. */
export const mustKeepWeight = (trainee: Trainee) => isGrowing(trainee) || hasNoneToLose(trainee);

/**
 * The trainee as if their weight were not withheld. For what goes on already: what nobody may look at any more says nothing
 * against it.
 */
export const asFarAsKnown = (trainee: Trainee): Trainee => ({ ...trainee, weightIsWithheld: false });

export const hasHeartCondition = ({ conditions }: Trainee) => conditions.some(isHeartCondition);

export const hasHighBloodPressure = ({ conditions }: Trainee) => conditions.includes('Hypertension');

/** Healthy teenagers are slimmer than grown-ups. */
const thinnestBmi = (age: number | null) => {
  if ((age ?? ADULT_AGE) >= ADULT_AGE) return 17;
  return age! < 15 ? 15 : 16;
};

/** Hard effort waits for a doctor: a starved heart may not bear it. */
export const isFarTooThin = ({ weightKg, heightCm, age }: Trainee) =>
  bodyMassIndex(weightKg, heightCm) < thinnestBmi(age);

const HEAVIEST_BMI_TO_JUMP = 35;

/** Their knees and ankles bear walks and weights, but no jumps. */
export const isVeryHeavy = ({ weightKg, heightCm }: Trainee) =>
  bodyMassIndex(weightKg, heightCm) >= HEAVIEST_BMI_TO_JUMP;

/** More than one exercise after another can be exchanged for. */
export const isHurtInManyPlaces = ({ injuries }: Trainee) => injuries.length > 3;

/** They get comfortable movement only, however well trained they are. */
export const mustGoEasy = (trainee: Trainee) =>
  trainee.healthIsUnknown || hasHeartCondition(trainee) || isHurtInManyPlaces(trainee);

/** Whoever finds their training easy is advised to do more, but for these. */
export const mayTrainHarder = (trainee: Trainee) =>
  !mustGoEasy(trainee) && !trainee.isTooLight && !hasHighBloodPressure(trainee);

/** Old enough for a fall or a strained heart to weigh more than quick progress. */
export const isElderly = ({ age }: Trainee) => (age ?? 0) >= 65;

/** Harder variants aren't for everybody who trains regularly. */
export const needsEasyVariants = (trainee: Trainee) =>
  mustGoEasy(trainee) || isElderly(trainee) || isFarTooThin(trainee);

export const safeLevel = (trainee: Trainee) => (needsEasyVariants(trainee) ? 'beginner' : trainee.level);

/** Nothing may make them strain hard, however well trained they are. */
export const mustSpareHeart = (trainee: Trainee) =>
  trainee.healthIsUnknown ||
  hasHeartCondition(trainee) ||
  hasHighBloodPressure(trainee) ||
  isElderly(trainee) ||
  isFarTooThin(trainee);

/** What no exercise of theirs may load. */
export const strainsToAvoid = (trainee: Trainee): Strain[] => [
  ...(trainee.injuries as Strain[]),
  ...(mustSpareHeart(trainee) ? (['Heart'] as const) : []),
];

import type { OnboardingProfile } from '../../../src/api/account/onboarding';
import type { Difficulty } from '../../../src/api/training/exercises';
import type { TrainingEquipment } from '../../../src/api/training/workoutSettings';
import { isHeartCondition } from '../../../src/lib/account/assessmentOptions';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { Strain } from '../../content/exercises/exercise';
import { isTooLight } from '../../health/bodyMassIndex';
import { type KnownBody, knownBody } from '../../health/knownBody';
import { type KnownHealth, knownHealth } from '../../health/knownHealth';
import type { Db } from '../../store/database';

/** A member as the rules of training see them. */
export type Trainee = KnownBody &
  KnownHealth & {
    goals: string[];
    level: Difficulty | null;
    gender: OnboardingProfile['gender'] | null;
    age: number | null;
    daysPerWeek: number | null;
    preferredDays: Weekday[];
    sessionMinutes: number | null;
    /** Null while nothing is known about it. */
    equipment: TrainingEquipment[] | null;
    /** An adult who has no weight to lose. */
    isTooLight: boolean;
  };

export const ageOn = (today: string, dateOfBirth: string) => {
  const years = Number(today.slice(0, 4)) - Number(dateOfBirth.slice(0, 4));
  return today.slice(5) < dateOfBirth.slice(5) ? years - 1 : years;
};

const ADULT_AGE = 18;

export const traineeOf = (db: Db, memberId: string, today: string): Trainee => {
  const answers = db.assessments.find({ memberId });
  const preferences = db.trainingPreferences.find({ memberId });
  const { dateOfBirth } = answers ?? {};
  const body = knownBody(db, memberId);
  const age = dateOfBirth ? ageOn(today, dateOfBirth) : null;
  return {
    goals: answers?.goals ?? [],
    level: answers?.trainingLevel ?? null,
    gender: answers?.gender ?? null,
    age,
    daysPerWeek: answers?.trainingDaysPerWeek ?? null,
    preferredDays: preferences?.trainingDays ?? [],
    sessionMinutes: preferences?.sessionMinutes ?? answers?.sessionLengthMinutes ?? null,
    equipment: preferences?.equipment ?? null,
    ...knownHealth(db, memberId),
    ...body,
    isTooLight: (age ?? ADULT_AGE) >= ADULT_AGE && isTooLight(body),
  };
};

export const hasHeartCondition = ({ conditions }: Trainee) => conditions.some(isHeartCondition);

export const hasHighBloodPressure = ({ conditions }: Trainee) => conditions.includes('Hypertension');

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
export const safeLevel = (trainee: Trainee) =>
  mustGoEasy(trainee) || isElderly(trainee) ? 'beginner' : trainee.level;

/** What no exercise of theirs may load. */
export const strainsToAvoid = (trainee: Trainee): Strain[] => {
  const sparesHeart =
    trainee.healthIsUnknown ||
    hasHeartCondition(trainee) ||
    hasHighBloodPressure(trainee) ||
    isElderly(trainee);
  return [...(trainee.injuries as Strain[]), ...(sparesHeart ? (['Heart'] as const) : [])];
};

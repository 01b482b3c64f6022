import type { OnboardingProfile } from '../../src/api/onboarding';
import type { TrainingEquipment } from '../../src/api/workoutSettings';
import type { Weekday } from '../../src/lib/weekdays';
import type { Sql } from '../frame/sql';

type ListedAnswers = 'goals' | 'allergens';
type SingleAnswers =
  | 'gender'
  | 'dateOfBirth'
  | 'age'
  | 'weightKg'
  | 'heightCm'
  | 'targetWeightKg'
  | 'trainingLevel'
  | 'dietType'
  | 'trainingDaysPerWeek'
  | 'sessionLengthMinutes'
  | 'equipmentContext'
  | 'bodyFatPercent'
  | 'waistCm'
  | 'hipsCm';

export type Assessment = Pick<OnboardingProfile, ListedAnswers> & {
  [Answer in SingleAnswers]: NonNullable<OnboardingProfile[Answer]> | null;
} & { memberId: string };

export type StoredHealthAnswers = Pick<OnboardingProfile, 'medicalConditions' | 'injuries'> & {
  memberId: string;
  skippedAt: string | null;
};

export type TrainingPreferences = {
  memberId: string;
  trainingDays: Weekday[];
  equipment: TrainingEquipment[] | null;
};

export type StoredPlan = {
  id: string;
  memberId: string;
  status: 'generated' | 'failed';
  programId: string | null;
  rationale: string | null;
  failureReason: string | null;
  trainingDays: Weekday[] | null;
  startedOn: string;
  createdAt: string;
};

/** What happens to a set that a member logs: stored without an answer, or not stored at all. */
export type SetTrouble = 'set cut off' | 'set held back' | 'set refused';

export const trainingTables = (sql: Sql) => ({
  assessments: sql.table<Assessment>('assessments'),
  healthAnswers: sql.table<StoredHealthAnswers>('health_answers'),
  trainingPreferences: sql.table<TrainingPreferences>('training_preferences'),
  plans: sql.table<StoredPlan>('plans'),
  forcedFailures: sql.table<{ memberId: string; name: 'plan' | SetTrouble }>('forced_failures'),
});

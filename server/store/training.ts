import type { EquipmentContext } from '../../src/api/account/onboarding';
import type { Difficulty } from '../../src/api/training/exercises';
import type { Recommendation } from '../../src/api/training/recommendations';
import type { TrainingEquipment } from '../../src/api/training/workoutSettings';
import type { Weekday } from '../../src/lib/dates/weekdays';
import type { Sql } from './sql';

type TrainingPreferences = {
  memberId: string;
  trainingDays: Weekday[];
  equipment: TrainingEquipment[] | null;
  equipmentElsewhere: Partial<Record<EquipmentContext, TrainingEquipment[]>> | null;
  sessionMinutes: number | null;
};

export type StoredPlan = {
  id: string;
  memberId: string;
  status: 'generated' | 'failed';
  programId: string | null;
  /** What the member wanted when it began. */
  goals: string[] | null;
  /** How hard its workouts are, whatever the member has answered since; null where they had told no level: as written. */
  level: Difficulty | null;
  /** The words of whoever else has chosen the programme: why the app did is worked out when it is read. */
  rationale: string | null;
  failureReason: string | null;
  createdAt: string;
};

/** `fromWeek` counts from 1. */
export type LaterDays = { fromWeek: number; trainingDays: Weekday[] | null };

export type MemberProgram = {
  memberId: string;
  programId: string;
  startedOn: string;
  joinedAt: string;
  trainingDays: Weekday[] | null;
  /** The earliest first. */
  laterDays: LaterDays[] | null;
  isListed: boolean;
  wasStopped: boolean;
  /** When it was last taken off the list, by a stop or for another plan. */
  leftAt: string | null;
};

/** The weekdays that the member's plan has had `since` a date. */
type PlannedDays = { memberId: string; since: string; trainingDays: Weekday[] | null };

/** What was finished before it was begun anew. */
export type PastProgram = Pick<
  MemberProgram,
  'memberId' | 'programId' | 'startedOn' | 'trainingDays' | 'laterDays'
> & {
  begunAnewAt: string;
};

export type CoachChange = {
  memberId: string;
  workoutExerciseId: string;
  exerciseId: string | null;
  targetWeightKg: number | null;
  note: string | null;
};

/**
 * What a check of the plan came to, or a request to the coach who manages it. Without a programme, the plan stays.
 */
export type StoredRecommendation = Pick<
  Recommendation,
  'id' | 'planId' | 'status' | 'rationale' | 'createdAt'
> & {
  memberId: string;
  programId: string | null;
  /** Whom the request went to. */
  professionalId: string | null;
};

export const trainingTables = (sql: Sql) => ({
  trainingPreferences: sql.table<TrainingPreferences>('training_preferences'),
  plans: sql.table<StoredPlan>('plans'),
  memberPrograms: {
    ...sql.table<MemberProgram>('member_programs'),
    /** For members whose phone says only now where they are: UTC minus local time. */
    beginAtOffset: sql.run(
      "UPDATE member_programs SET started_on = date(joined_at, -? || ' minutes') WHERE member_id = ?",
    ),
  },
  pastPrograms: sql.table<PastProgram>('past_programs'),
  plannedDays: {
    ...sql.table<PlannedDays>('planned_days'),
    removeFrom: sql.run('DELETE FROM planned_days WHERE member_id = ? AND since >= ?'),
  },
  recommendations: sql.table<StoredRecommendation>('recommendations'),
  coachChanges: sql.table<CoachChange>('coach_changes'),
});

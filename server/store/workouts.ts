import type { RoutineExerciseInput } from '../../src/api/training/routines';
import type {
  SessionExercise,
  SessionFeel,
  SetLog,
  WorkoutSession,
} from '../../src/api/training/workoutSessions';
import type { WorkoutSettings } from '../../src/api/training/workoutSettings';
import type { WorkoutPhase } from '../../src/api/training/workouts';
import type { PackedPart } from './packedParts';
import type { Sql } from './sql';

/** Null for what the member has never changed. */
type StoredSettings = {
  [Setting in keyof Omit<WorkoutSettings, 'equipment' | 'trainingDays' | 'preferredDurationMinutes'>]-?:
    | WorkoutSettings[Setting]
    | null;
};

type StoredSession = Omit<
  WorkoutSession,
  'completedAt' | 'durationMinutes' | 'totalSets' | 'totalVolumeKg' | 'setLogs' | 'exercises'
> & {
  memberId: string;
  completedAt: string | null;
  /** The member's own date then, wherever they are by now. */
  startedOn: string;
  /** Nobody has finished it. */
  endedByItself?: boolean;
};

export type SessionWithSets = StoredSession & Pick<WorkoutSession, 'setLogs'>;

export type StoredExercise = {
  [Field in keyof Omit<SessionExercise, 'exercise' | 'order'>]-?: Exclude<SessionExercise[Field], undefined>;
} & { memberId: string; sessionId: string; position: number; source: string; setByCoach: boolean };

export type StoredRoutine = {
  id: string;
  memberId: string;
  name: string;
  notes: string | null;
  exercises: (Required<RoutineExerciseInput> & { id: string })[];
  changedAt: string;
  isDeleted: boolean;
};

/** The most repetitions that were done with a weight. */
export type BestSet = Pick<SetLog, 'exerciseId' | 'weightKg' | 'reps'>;

/** Of an exercise in one completed session. */
export type HeaviestSet = { exerciseId: string; weightKg: number; completedAt: string };

export type ExerciseWork = {
  startedOn: string;
  exerciseId: string;
  phase: WorkoutPhase;
  sets: number;
  volumeKg: number;
};

type StoredSet = Omit<SetLog, 'workoutExerciseId'> & { workoutExerciseId: string | null };

/** Nearly no set has it, and a history holds thousands. */
const toSet = ({ workoutExerciseId, ...set }: StoredSet): SetLog =>
  workoutExerciseId === null ? set : { ...set, workoutExerciseId };

const sessionsWithSets = (sql: Sql, which: string) => {
  const sessions = sql.all<StoredSession>(`SELECT * FROM workout_sessions WHERE member_id = ? AND ${which}`);
  const setsOf = sql.all<StoredSet>(`
    SELECT id, exercise_id, workout_exercise_id, set_number, weight_kg, reps, duration_seconds, rpe, is_warmup, is_drop_set, is_failure,
      note, logged_at
    FROM workout_sets WHERE session_id = ? ORDER BY number`);
  return (...values: string[]) =>
    sessions(...values).map(
      (session): SessionWithSets => ({ ...session, setLogs: setsOf(session.id).map(toSet) }),
    );
};

/** Without seconds, the member's default rest holds, whatever a workout plans. */
type StoredRest = { memberId: string; exerciseId: string; restSeconds: number | null };

export const workoutTables = (sql: Sql) => ({
  workoutSettings: sql.table<StoredSettings & { memberId: string }>('workout_settings'),
  exerciseRests: sql.table<StoredRest>('exercise_rests'),
  workoutSessions: {
    ...sql.table<StoredSession>('workout_sessions'),
    withSets: sessionsWithSets(sql, 'id = ?'),
    /** Those that have a set, or were started since a moment, the last one first. */
    running: sessionsWithSets(
      sql,
      `status = 'in_progress' AND
      (started_at >= ? OR EXISTS (SELECT 1 FROM workout_sets WHERE session_id = workout_sessions.id))
      ORDER BY started_at DESC`,
    ),
    /** Those in progress of which the last set was done before a moment, the first one first. */
    leftBefore: sessionsWithSets(
      sql,
      `status = 'in_progress' AND
      (SELECT max(logged_at) FROM workout_sets WHERE session_id = workout_sessions.id) < ? ORDER BY started_at`,
    ),
    since: sessionsWithSets(sql, 'started_at >= ? ORDER BY started_at DESC'),
    /** Some of those that nobody has packed since they changed. */
    unpacked: sessionsWithSets(
      sql,
      'NOT EXISTS (SELECT 1 FROM packed_sessions WHERE session_id = workout_sessions.id) LIMIT 20',
    ),
    /** The workouts that so many members have begun since a moment, the most popular first. */
    popular: sql.all<{ workoutId: string }>(`
      SELECT workout_id FROM workout_sessions WHERE started_at >= ? GROUP BY workout_id
      HAVING count(DISTINCT member_id) >= ? ORDER BY count(DISTINCT member_id) DESC, workout_id`),
    firstCompleted: sql.first<Pick<StoredSession, 'startedOn'>>(`
      SELECT started_on FROM workout_sessions WHERE member_id = ? AND status = 'completed'
      ORDER BY started_at LIMIT 1`),
    completedDates: sql.all<{ date: string }>(`
      SELECT DISTINCT started_on AS date FROM workout_sessions WHERE member_id = ? AND status = 'completed'`),
    /** Those that began since a moment, oldest first: a workout that ends after midnight is the evening's. */
    completedSince: sql.all<{
      id: string;
      workoutId: string;
      workoutName: string;
      startedAt: string;
      startedOn: string;
      completedAt: string;
      feel: SessionFeel | null;
    }>(`
      SELECT id, workout_id, workout_name, started_at, started_on, completed_at, feel FROM workout_sessions
      WHERE member_id = ? AND status = 'completed' AND started_at >= ? ORDER BY started_at`),
    /**
     * Whether any of some workouts, whose ids come as a list in JSON, was done or runs since a moment. One without a set
     * must have begun since another moment, or nobody is in it any more.
     */
    hasAnySince: sql.first<{ found: number }>(`
      SELECT EXISTS (
        SELECT 1 FROM workout_sessions session
        WHERE member_id = ? AND started_at >= ? AND workout_id IN (SELECT value FROM json_each(?))
          AND (
            status = 'completed' OR (status = 'in_progress' AND started_at >= ?)
            OR EXISTS (SELECT 1 FROM workout_sets WHERE session_id = session.id)
          )
      ) AS found`),
    /** For members whose phone says only now where they are: UTC minus local time. */
    beginAtOffset: sql.run(
      "UPDATE workout_sessions SET started_on = date(started_at, -? || ' minutes') WHERE member_id = ?",
    ),
  },
  packedSessions: {
    ...sql.table<PackedPart & { memberId: string; sessionId: string }>('packed_sessions'),
    /** Those that were packed after a place, newest workout first. */
    after: sql.all<Pick<PackedPart, 'packed'>>(`
      SELECT packed
      FROM workout_sessions session JOIN packed_sessions ON session_id = id
      WHERE session.member_id = ? AND place > ? ORDER BY started_at DESC, session.rowid DESC`),
    /** Of all of them. No two histories have the same `checksums`. */
    state: sql.first<{ total: number; lastPlace: number; checksums: string }>(`
      SELECT count(*) AS total, coalesce(max(place), 0) AS last_place,
        coalesce(group_concat(checksum ORDER BY place), '') AS checksums
      FROM packed_sessions WHERE member_id = ?`),
  },
  workoutExercises: {
    ...sql.table<StoredExercise>('workout_exercises'),
    /** In session order, with the member's own rest where they have set one. */
    ofSession: sql.all<StoredExercise>(`
      SELECT e.*, iif(own.member_id IS NULL, e.rest_seconds, own.rest_seconds) AS rest_seconds
      FROM workout_exercises e LEFT JOIN exercise_rests own USING (member_id, exercise_id)
      WHERE session_id = ? ORDER BY position`),
  },
  workoutSets: {
    ...sql.table<SetLog & { memberId: string; sessionId: string }>('workout_sets'),
    /** In completed sessions of some workouts, whose ids come as a list in JSON. */
    countBetween: sql.first<{ sets: number }>(`
      SELECT count(*) AS sets FROM workout_sessions session
      JOIN workout_sets ON session_id = session.id
      WHERE session.member_id = ? AND status = 'completed' AND completed_at >= ? AND completed_at <= ?
        AND workout_id IN (SELECT value FROM json_each(?))`),
    /** The heaviest ordinary set of the last session that had any of this exercise. */
    lastWeight: sql.first<{ weightKg: number | null; startedOn: string }>(`
      SELECT max(weight_kg) AS weight_kg, started_on
      FROM workout_sets JOIN workout_sessions session ON session.id = session_id
      WHERE workout_sets.member_id = ? AND exercise_id = ? AND NOT (is_warmup OR is_drop_set OR is_failure)
      GROUP BY session_id ORDER BY coalesce(completed_at, started_at) DESC LIMIT 1`),
    /**
     * The sets of completed sessions since a moment, without warm-up sets, put together for each exercise of a session. One
     * that is no longer listed there counts as the main part.
     */
    workSince: sql.all<ExerciseWork>(`
      SELECT started_on, exercise_id, count(*) AS sets, sum(coalesce(weight_kg, 0) * reps) AS volume_kg,
        coalesce((
          SELECT phase FROM workout_exercises listed
          WHERE listed.session_id = session.id AND listed.exercise_id = workout_sets.exercise_id
        ), 'main') AS phase
      FROM workout_sessions session JOIN workout_sets ON session_id = session.id
      WHERE session.member_id = ? AND status = 'completed' AND started_at >= ? AND NOT is_warmup
      GROUP BY session.id, exercise_id`),
    /** Each exercise's heaviest working set in completed sessions: with most repetitions, and of those the first. */
    heaviest: sql.all<BestSet & Pick<SetLog, 'loggedAt'>>(`
      SELECT best.exercise_id, weight_kg, reps, logged_at
      FROM (SELECT DISTINCT member_id, exercise_id FROM workout_sets WHERE member_id = ?) done
      JOIN workout_sets best ON number = (
        SELECT number FROM workout_sets JOIN workout_sessions session ON session.id = session_id
        WHERE workout_sets.member_id = done.member_id AND exercise_id = done.exercise_id
          AND weight_kg > 0 AND reps > 0 AND NOT is_warmup AND status = 'completed'
        ORDER BY weight_kg DESC, reps DESC, logged_at LIMIT 1
      )
      ORDER BY logged_at DESC`),
    /** Of each completed session that began since a moment, oldest first. */
    heaviestSince: sql.all<HeaviestSet>(`
      SELECT exercise_id, max(weight_kg) AS weight_kg, completed_at
      FROM workout_sessions session JOIN workout_sets ON session_id = session.id
      WHERE session.member_id = ? AND status = 'completed' AND started_at >= ?
        AND weight_kg > 0 AND reps > 0 AND NOT is_warmup
      GROUP BY session.id, exercise_id ORDER BY started_at`),
    /** In completed sessions that began before a moment. */
    heaviestBefore: sql.first<HeaviestSet>(`
      SELECT exercise_id, weight_kg, completed_at
      FROM workout_sets JOIN workout_sessions session ON session.id = session_id
      WHERE workout_sets.member_id = ? AND exercise_id = ? AND started_at < ? AND status = 'completed'
        AND weight_kg > 0 AND reps > 0 AND NOT is_warmup
      ORDER BY weight_kg DESC, logged_at LIMIT 1`),
    /** In the order in which they were done. The sessions' ids come as a list in JSON. */
    ofSessions: sql.all<BestSet & Pick<SetLog, 'isWarmup'> & { sessionId: string }>(`
      SELECT session_id, exercise_id, weight_kg, reps, is_warmup FROM workout_sets
      WHERE session_id IN (SELECT value FROM json_each(?)) ORDER BY number`),
    /** The same with the time for which each was held. No index has it, so this takes longer. */
    timedOfSessions: sql.all<BestSet & Pick<SetLog, 'durationSeconds' | 'isWarmup'> & { sessionId: string }>(`
      SELECT session_id, exercise_id, weight_kg, reps, duration_seconds, is_warmup FROM workout_sets
      WHERE session_id IN (SELECT value FROM json_each(?)) ORDER BY number`),
    /**
     * What was best in completed sessions before this one, for each of its exercises: with a weight, with none, and where
     * it was left out.
     */
    bestBefore: sql.all<BestSet>(`
      SELECT best.exercise_id, weight_kg, reps
      FROM workout_sessions this
      JOIN (SELECT DISTINCT session_id, exercise_id FROM workout_sets) done ON done.session_id = this.id
      JOIN workout_sets best ON number IN (${['> 0', '= 0', 'IS NULL'].map(
        (weight) => `(
          SELECT number FROM workout_sets earlier JOIN workout_sessions session ON session.id = session_id
          WHERE earlier.member_id = this.member_id AND earlier.exercise_id = done.exercise_id
            AND weight_kg ${weight} AND reps > 0 AND NOT is_warmup
            AND status = 'completed' AND session.started_at < this.started_at
          ORDER BY weight_kg DESC, reps DESC LIMIT 1
        )`,
      )})
      WHERE this.id = ?`),
  },
  routines: sql.table<StoredRoutine>('routines'),
  planCoaches: sql.table<{ memberId: string; professionalId: string }>('plan_coaches'),
  planProposals: sql.table<{ memberId: string; id: string; programId: string; note: string | null }>(
    'plan_proposals',
  ),
});

import { queryOptions } from '@tanstack/react-query';
import { localDateString } from '../../lib/dates/localDate';
import type { ExerciseTargets } from '../../lib/training/targetsOf';
import { apiClient, type RequestOptions } from '../http/client';
import { path } from '../http/path';
import type { Exercise } from './exercises';
import type { ExerciseCoachFields, WorkoutPhase } from './workouts';

export type SessionFeel = 'easy' | 'about_right' | 'hard';

export type SetLog = {
  id: string;
  exerciseId: string;
  /** The row of the planned workout, only where several have this exercise. */
  workoutExerciseId?: string;
  /** From 1. */
  setNumber: number;
  weightKg: number | null;
  reps: number;
  durationSeconds: number | null;
  rpe: number | null;
  isWarmup: boolean;
  isDropSet: boolean;
  isFailure: boolean;
  note: string | null;
  loggedAt: string;
};

export type SessionExercise = ExerciseTargets &
  ExerciseCoachFields & {
    id: string;
    /** The row of the planned workout that it came from, if any. */
    workoutExerciseId?: string | null;
    exerciseId: string;
    exercise: Exercise;
    phase: WorkoutPhase;
    order: number;
    restSeconds?: number | null;
    /** A capital letter, shared by the members of a superset. */
    supersetGroup: string | null;
  };

export type WorkoutSession = {
  id: string;
  workoutId: string;
  workoutName: string;
  programName: string | null;
  status: 'in_progress' | 'completed' | 'abandoned';
  startedAt: string;
  /** The member's date then, wherever they are by now. A history that an older app has saved lacks it. */
  startedOn?: string;
  completedAt?: string | null;
  /** From 0. */
  currentExerciseIndex: number;
  durationMinutes: number | null;
  totalSets: number;
  totalVolumeKg: number;
  feel: SessionFeel | null;
  setLogs: SetLog[];
  /** Only in the answer for a single session. */
  exercises?: SessionExercise[] | null;
};

export type SessionSummary = {
  durationMinutes: number | null;
  totalVolumeKg: number;
  totalSets: number;
  newPersonalRecords: { exerciseId: string; exerciseName: string; weightKg: number | null; reps: number }[];
  phases: { phase: WorkoutPhase; sets: number; volumeKg: number }[];
  /** Training days in a row. */
  trainingStreak: { currentStreak: number; longestStreak: number };
  feel?: SessionFeel | null;
};

export type SetInput = {
  exerciseId: string;
  workoutExerciseId?: string;
  setNumber: number;
  reps: number;
  durationSeconds?: number;
  weightKg?: number;
  rpe?: number;
  note?: string;
  isWarmup?: boolean;
  isDropSet?: boolean;
  isFailure?: boolean;
};

/** Where a set comes from. With it the server takes a set again without storing it twice, and also when the workout is over. */
export type SetOrigin = {
  /** The phone's own id of the set. */
  localId: string;
  loggedAt: string;
};

/** An absent field keeps its value; null, or an empty note, clears it. */
export type SetChange = {
  reps?: number;
  durationSeconds?: number | null;
  weightKg?: number | null;
  rpe?: number | null;
  note?: string;
  isWarmup?: boolean;
  isDropSet?: boolean;
  isFailure?: boolean;
};

/** Swap the exercise, or join, order within or (with null) leave a superset. */
export type SessionExerciseChange = { exerciseId: string } | { supersetGroup: string | null; order?: number };

type ExerciseList = { exercises: SessionExercise[] };

export const fetchWorkoutSession = async (sessionId: string) =>
  (await apiClient.get<WorkoutSession>(path`/workout-sessions/${sessionId}`)).data;

export const startWorkoutSession = async (workoutId: string) =>
  (await apiClient.post<WorkoutSession>(path`/workouts/${workoutId}/sessions`)).data;

export const completeWorkoutSession = async (sessionId: string) => {
  await apiClient.post(path`/workout-sessions/${sessionId}/complete`);
};

export const abandonWorkoutSession = async (sessionId: string) => {
  await apiClient.post(path`/workout-sessions/${sessionId}/abandon`);
};

export const fetchSessionSummary = async (sessionId: string) =>
  (await apiClient.get<SessionSummary>(path`/workout-sessions/${sessionId}/summary`)).data;

/** Null clears the stored feel. */
export const setSessionFeel = async (sessionId: string, feel: SessionFeel | null) => {
  await apiClient.patch(path`/workout-sessions/${sessionId}/feel`, { feel });
};

export const logWorkoutSet = async (sessionId: string, set: SetInput & SetOrigin, options?: RequestOptions) =>
  (await apiClient.post<SetLog>(path`/workout-sessions/${sessionId}/sets`, set, options)).data;

export const updateWorkoutSet = async (
  sessionId: string,
  setId: string,
  change: SetChange,
  options?: RequestOptions,
) =>
  (await apiClient.patch<SetLog>(path`/workout-sessions/${sessionId}/sets/${setId}`, change, options)).data;

export const deleteWorkoutSet = async (sessionId: string, setId: string, options?: RequestOptions) => {
  await apiClient.deleteOnce(path`/workout-sessions/${sessionId}/sets/${setId}`, options);
};

export const updateSessionProgress = async (
  sessionId: string,
  currentExerciseIndex: number,
  options?: RequestOptions,
) => {
  await apiClient.patch(path`/workout-sessions/${sessionId}/progress`, { currentExerciseIndex }, options);
};

// The three changes of a session's exercise list answer with the whole new list, in session order.

export const addSessionExercise = async (sessionId: string, addition: { exerciseId: string }) =>
  (await apiClient.postOnce<ExerciseList>(path`/workout-sessions/${sessionId}/exercises`, addition)).data
    .exercises;

export const updateSessionExercise = async (
  sessionId: string,
  sessionExerciseId: string,
  change: SessionExerciseChange,
) => {
  const row = path`/workout-sessions/${sessionId}/exercises/${sessionExerciseId}`;
  return (await apiClient.patch<ExerciseList>(row, change)).data.exercises;
};

export const removeSessionExercise = async (sessionId: string, sessionExerciseId: string) => {
  const row = path`/workout-sessions/${sessionId}/exercises/${sessionExerciseId}`;
  return (await apiClient.delete<ExerciseList>(row)).data.exercises;
};

/** The date for which a workout counts, also when it ends after midnight. */
export const dateOfSession = ({ startedOn, startedAt }: Pick<WorkoutSession, 'startedOn' | 'startedAt'>) =>
  startedOn ?? localDateString(startedAt);

export const WORKOUT_SESSION_KEY = ['workoutSession'] as const;

export const workoutSessionQuery = (sessionId: string) =>
  queryOptions({
    queryKey: [...WORKOUT_SESSION_KEY, sessionId],
    queryFn: () => fetchWorkoutSession(sessionId),
  });

/** Its key also covers the live summary. */
export const sessionSummaryQuery = (sessionId: string) =>
  queryOptions({
    queryKey: ['workoutSessions', sessionId, 'summary'],
    queryFn: () => fetchSessionSummary(sessionId),
  });

/** The summary of a running session; an entry of its own, so that the completion screen never opens with it. */
export const liveSessionSummaryQuery = (sessionId: string) =>
  queryOptions({
    queryKey: ['workoutSessions', sessionId, 'summary', 'live'],
    queryFn: () => fetchSessionSummary(sessionId),
  });

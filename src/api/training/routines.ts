import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type RoutineExercise = {
  id: string;
  exerciseId: string;
  exerciseName: string;
  muscleGroup: string;
  targetSets: number;
  targetReps: number;
  restSeconds?: number | null;
  order: number;
};

export type Routine = { id: string; name: string; notes?: string | null; exercises: RoutineExercise[] };

/** The list's order is the routine's order. */
export type RoutineExerciseInput = {
  exerciseId: string;
  targetSets: number;
  targetReps: number;
  restSeconds?: number | null;
};

export type RoutineInput = { name: string; notes?: string; exercises: RoutineExerciseInput[] };

/** Null clears the notes; a list of exercises replaces the whole list. */
export type RoutineChange = { name?: string; notes?: string | null; exercises?: RoutineExerciseInput[] };

export const fetchRoutines = async () => (await apiClient.get<{ items: Routine[] }>('/routines')).data.items;

export const fetchRoutine = async (routineId: string) =>
  (await apiClient.get<Routine>(path`/routines/${routineId}`)).data;

export const createRoutine = async (routine: RoutineInput) =>
  (await apiClient.post<Routine>('/routines', routine)).data;

export const updateRoutine = async (routineId: string, change: RoutineChange) =>
  (await apiClient.patch<Routine>(path`/routines/${routineId}`, change)).data;

export const deleteRoutine = async (routineId: string) => {
  await apiClient.deleteOnce(path`/routines/${routineId}`);
};

/** The server makes a workout from the routine and starts a session of it. */
export const startRoutine = async (routineId: string) =>
  (await apiClient.post<{ workoutId: string; sessionId: string }>(path`/routines/${routineId}/start`)).data;

/** The family of the list and of every single routine. */
export const ROUTINES_KEY = ['routines'] as const;

export const routinesQuery = () => queryOptions({ queryKey: ROUTINES_KEY, queryFn: fetchRoutines });

export const routineQuery = (routineId: string) =>
  queryOptions({ queryKey: [...ROUTINES_KEY, routineId], queryFn: () => fetchRoutine(routineId) });

import { type QueryClient, queryOptions } from '@tanstack/react-query';
import type { Weekday } from '../../lib/dates/weekdays';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Difficulty } from './exercises';

export type ProgramScheduleDay = {
  weekday?: Weekday | null;
  kind: 'workout' | 'rest';
  name: string;
  note?: string | null;
  /** Position of the day's workout among the workouts sorted by `order`. */
  workoutOrder?: number | null;
};

export type ProgramWorkout = {
  id: string;
  name: string;
  durationMinutes: number;
  intensity: Difficulty;
  order: number;
  weekday?: Weekday | null;
  changedByCoach: boolean;
};

export type Program = {
  id: string;
  name: string;
  /** A plain word; "nutrition" marks a programme that the training screens leave out. */
  type: string;
  level?: string | null;
  imageUrl?: string | null;
  durationWeeks: number;
  description: string;
  schedule?: ProgramScheduleDay[] | null;
  workouts: ProgramWorkout[];
};

export type ProgramStatus = 'active' | 'completed' | 'stopped';

export type MyProgramEntry = {
  program: { id: string; name: string; durationWeeks: number; imageUrl?: string | null };
  status: ProgramStatus;
  totalWorkouts: number;
  completedWorkouts: number;
  /** From 1; 0 before the programme has started. */
  weekNumber?: number | null;
  startedAt?: string | null;
  lastCompletedAt?: string | null;
};

export type ProgramProgress = {
  program: { name: string; durationWeeks: number };
  status: ProgramStatus;
  /** From 1; 0 before the programme has started. */
  weekNumber?: number | null;
  startedAt?: string | null;
  totalWorkouts: number;
  completedWorkouts: number;
  plannedPerWeek?: number | null;
  completedSessionsThisWeek?: number | null;
  nutritionLoggedDays?: { logged: number; elapsed: number } | null;
  /** The workouts of this programme week. */
  schedule?: { workoutId: string; name: string; day?: Weekday | null; done: boolean }[] | null;
  // What follows comes with a completed programme.
  weight?: { startKg: number; currentKg: number } | null;
  bodyFat?: { startPercent: number; currentPercent: number } | null;
  adherencePercent?: number | null;
  totalSetsLogged?: number | null;
  nextProgram?: { id: string; name: string; durationWeeks: number } | null;
};

export const fetchPrograms = async () => (await apiClient.get<{ items: Program[] }>('/programs')).data.items;

export const fetchProgramDetail = async (programId: string) =>
  (await apiClient.get<Program>(path`/programs/${programId}`)).data;

export const fetchMyPrograms = async () =>
  (await apiClient.get<{ items: MyProgramEntry[] }>('/programs/mine')).data.items;

export const fetchProgramProgress = async (programId: string) =>
  (await apiClient.get<ProgramProgress>(path`/programs/${programId}/progress`)).data;

/** `planEnded`: the member's current plan followed this programme and ended with it. */
export const stopProgram = async (programId: string) =>
  (await apiClient.post<{ planEnded: boolean }>(path`/programs/${programId}/stop`)).data;

/** The family of every cached programme and its progress. */
export const PROGRAM_KEY = ['program'] as const;

export const programQuery = (programId: string) =>
  queryOptions({ queryKey: [...PROGRAM_KEY, programId], queryFn: () => fetchProgramDetail(programId) });

export const programsQuery = () =>
  queryOptions({
    queryKey: ['programs'],
    queryFn: async ({ client }) => {
      const programs = await fetchPrograms();
      // Nobody has to ask for a programme that the catalogue holds whole.
      for (const program of programs) {
        if (program.workouts) client.setQueryData(programQuery(program.id).queryKey, program);
      }
      return programs;
    },
  });

export const myProgramsQuery = () =>
  queryOptions({ queryKey: ['programs', 'mine'], queryFn: fetchMyPrograms });

/** The profile's own entry, which isn't kept on the phone between two starts as `myProgramsQuery` is. */
export const profileProgramsQuery = () =>
  queryOptions({ queryKey: ['myPrograms'], queryFn: fetchMyPrograms });

export const programProgressQuery = (programId: string) =>
  queryOptions({
    queryKey: [...PROGRAM_KEY, programId, 'progress'],
    queryFn: () => fetchProgramProgress(programId),
  });

/** Which programmes the member follows, and how far they are in each; what these hold stays as it is. */
export const refreshFollowedPrograms = (cache: QueryClient) => {
  for (const queryKey of [myProgramsQuery().queryKey, profileProgramsQuery().queryKey]) {
    void cache.invalidateQueries({ queryKey });
  }
  void cache.invalidateQueries({
    queryKey: PROGRAM_KEY,
    predicate: ({ queryKey }) => queryKey.length > PROGRAM_KEY.length + 1,
  });
};

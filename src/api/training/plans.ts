import { queryOptions } from '@tanstack/react-query';
import type { Weekday } from '../../lib/dates/weekdays';
import { clock } from '../../platform/clock';
import { apiClient } from '../http/client';
import { extractErrorStatus } from '../http/errors';
import { path } from '../http/path';
import type { Difficulty } from './exercises';

export type CoachManaged = { managedByCoach: boolean; coach?: { fullName: string } | null };

export type WeekPlanDay = {
  weekday?: Weekday | null;
  kind: 'workout' | 'rest';
  name: string;
  note?: string | null;
  workoutId: string | null;
  durationMinutes: number | null;
  done: boolean;
  isToday: boolean;
};

export type WeekPlan = {
  /** From 1. */
  weekNumber: number;
  totalWeeks: number;
  finished: boolean;
  /** The days carry weekdays; otherwise they are only numbered. */
  byWeekday: boolean;
  today: Weekday;
  todayIsRest: boolean;
  todayDone: boolean;
  days: WeekPlanDay[];
};

export type PlannedWorkout = { id: string; name: string; durationMinutes: number; intensity: Difficulty };

export type NextWorkout = {
  plan: CoachManaged & {
    programId: string;
    programName: string;
    rationale?: string | null;
    createdAt: string;
  };
  /** Null when nothing is planned for today. */
  workout: PlannedWorkout | null;
  week?: WeekPlan | null;
  programComplete: boolean;
};

export type Plan = CoachManaged & {
  id: string;
  status: 'generated' | 'failed';
  programId?: string | null;
  programName?: string | null;
  rationale?: string | null;
  /** Written for the member. */
  failureReason?: string | null;
  createdAt: string;
  coachChangedWorkouts?: { id: string; name: string }[] | null;
};

export type PlanChangeProposal = {
  id: string;
  coach: { fullName: string };
  program: { id: string; name: string };
  note?: string | null;
  currentProgram?: { name: string } | null;
};

export const fetchCurrentPlan = async () =>
  (await apiClient.get<{ plan: Plan | null }>('/plans/current')).data.plan ?? null;

export const fetchNextWorkout = async () => {
  const params = { tzOffsetMinutes: clock.offsetMinutes() };
  const answer = await apiClient.get<{ nextWorkout: NextWorkout | null }>('/plans/current/next-workout', {
    params,
  });
  return answer.data.nextWorkout ?? null;
};

export const generatePlan = async () => (await apiClient.post<Plan>('/plans/generate')).data;

export const retryPlanGeneration = async (planId: string) =>
  (await apiClient.post<Plan>(path`/plans/${planId}/retry`)).data;

export const fetchPlanProposal = async () => {
  try {
    const answer = await apiClient.get<{ proposal: PlanChangeProposal | null }>('/plans/change-proposal');
    return answer.data.proposal ?? null;
  } catch (failure) {
    if (extractErrorStatus(failure) === 404) return null;
    throw failure;
  }
};

export const acceptPlanProposal = async (proposalId: string) => {
  await apiClient.postOnce(path`/plans/change-proposals/${proposalId}/accept`);
};

export const declinePlanProposal = async (proposalId: string) => {
  await apiClient.postOnce(path`/plans/change-proposals/${proposalId}/decline`);
};

/** The family of the current plan and of what to train next. */
export const PLANS_KEY = ['plans'] as const;
export const PLAN_PROPOSAL_KEY = ['planChangeProposal'] as const;

export const currentPlanQuery = () =>
  queryOptions({ queryKey: [...PLANS_KEY, 'current'], queryFn: fetchCurrentPlan });

export const nextWorkoutQuery = () =>
  queryOptions({ queryKey: [...PLANS_KEY, 'current', 'nextWorkout'], queryFn: fetchNextWorkout });

export const planProposalQuery = () =>
  queryOptions({ queryKey: PLAN_PROPOSAL_KEY, queryFn: fetchPlanProposal, retry: false });

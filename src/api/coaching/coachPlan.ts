import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { trimmedOrNull } from '../../lib/trimmedOrNull';
import { MEAL_PLAN_KEY } from '../nutrition/mealPlans';
import { NUTRITION_TARGETS_KEY } from '../nutrition/nutritionTargets';
import { NOTIFICATIONS_KEY } from '../reminders/notifications';
import { PLAN_PROPOSAL_KEY, PLANS_KEY } from '../training/plans';
import { myProgramsQuery, profileProgramsQuery } from '../training/programs';
import { currentRecommendationQuery } from '../training/recommendations';
import { WORKOUT_KEY } from '../training/workouts';

/** Codes of a refused change: the plan belongs to the member's coach. Screens then say so, not "failed". */
export const COACH_MANAGES_PLAN = 'coach_manages_plan';
export const COACH_MANAGES_MEAL_PLAN = 'coach_manages_meal_plan';

export type PlanCoach = { managed: boolean; coachName: string | null };

export type ExerciseCoachMarks = { fromCoach: boolean; targetWeightKg: number | null; note: string | null };

export type MealItemCoachMarks = { fromCoach: boolean; note: string | null };

export type PlanProposalView = {
  id: string;
  coachName: string;
  programmeId: string;
  programmeName: string;
  note: string | null;
  currentProgrammeName: string | null;
};

export type CoachPlanArea = 'training' | 'nutrition';

// Coaches write through tools of their own, and older records lack these fields: whatever isn't exactly what
// it should be counts as absent.

const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

/** Of a plan, the plan of the next workout, a meal plan or a recommendation. */
export const isManagedByCoach = (plan: unknown): boolean => fieldsOf(plan).managedByCoach === true;

export const planCoach = (plan: unknown): PlanCoach => {
  const managed = isManagedByCoach(plan);
  return { managed, coachName: managed ? trimmedOrNull(fieldsOf(fieldsOf(plan).coach).fullName) : null };
};

/** Of a planned exercise or one of a running workout; those that the member added carry no marks. */
export const exerciseCoach = (exercise: unknown): ExerciseCoachMarks => {
  const { source, setByCoach, targetWeightKg, coachNote } = fieldsOf(exercise);
  if (source === 'added') return { fromCoach: false, targetWeightKg: null, note: null };
  return {
    fromCoach: setByCoach === true || source === 'coach',
    targetWeightKg:
      Number.isFinite(targetWeightKg) && Number(targetWeightKg) > 0 ? Number(targetWeightKg) : null,
    note: trimmedOrNull(coachNote),
  };
};

export const mealItemCoach = (item: unknown): MealItemCoachMarks => {
  const { setByCoach, note } = fieldsOf(item);
  return { fromCoach: setByCoach === true, note: trimmedOrNull(note) };
};

/** Null unless it names who suggests what. */
export const planProposal = (proposal: unknown): PlanProposalView | null => {
  const { id: proposalId, program, coach, note, currentProgram } = fieldsOf(proposal);
  const id = trimmedOrNull(proposalId);
  const programmeId = trimmedOrNull(fieldsOf(program).id);
  const programmeName = trimmedOrNull(fieldsOf(program).name);
  const coachName = trimmedOrNull(fieldsOf(coach).fullName);
  if (!id || !programmeId || !programmeName || !coachName) return null;
  const currentProgrammeName = trimmedOrNull(fieldsOf(currentProgram).name);
  return { id, coachName, programmeId, programmeName, note: trimmedOrNull(note), currentProgrammeName };
};

/** Which plan a coach's notice is about, by its link. */
export const coachNoticeArea = (link?: string | null): CoachPlanArea | null => {
  const path = (link ?? '').replace(/^[a-z][a-z\d+.-]*:\/\//i, '').replace(/[?#].*$/s, '');
  switch (path.replace(/^\/+/, '').split('/')[0]?.toLowerCase()) {
    case 'train':
    case 'workouts':
      return 'training';
    case 'fuel':
    case 'nutrition':
      return 'nutrition';
    default:
      return null;
  }
};

export const isPlanProposalLink = (link?: string | null) =>
  /(^|\/)train\/plan-proposal(\?|$)/i.test(link ?? '');

const AREA_KEYS: Record<CoachPlanArea, QueryKey[]> = {
  training: [
    // With a plan, its programme comes to the member's list or leaves it.
    myProgramsQuery().queryKey,
    profileProgramsQuery().queryKey,
    PLANS_KEY,
    PLAN_PROPOSAL_KEY,
    WORKOUT_KEY,
    currentRecommendationQuery().queryKey,
    // An answered suggestion is no news.
    NOTIFICATIONS_KEY,
  ],
  nutrition: [NUTRITION_TARGETS_KEY, MEAL_PLAN_KEY],
};

/** After a change by the coach, or the member's answer to one. */
export const refreshCoachPlanQueries = (cache: QueryClient, area: CoachPlanArea) => {
  for (const queryKey of AREA_KEYS[area]) void cache.invalidateQueries({ queryKey });
};

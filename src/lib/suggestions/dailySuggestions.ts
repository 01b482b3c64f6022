import { dateLocale, translate } from '../../i18n/translate';
import { formatDate } from '../dates/formatDate';
import { localDateString } from '../dates/localDate';
import { type Weekday, weekdayOf } from '../dates/weekdays';
import { isSettled, type SuggestionDecision } from './decisions';
import { lightWeekOffer, type RatedSession } from './lightWeek';
import type { DailySuggestion } from './suggestion';

export const MAX_PER_DAY = 2;
/** From this average effort on, a workout was hard. */
export const HARD_EFFORT_RPE = 8;
/** How long a hard workout speaks for a lighter day. */
export const HARD_EFFORT_MS = 48 * 3_600_000;

const LONGEST_REASON = 160;

/** Whether ideas come each day, on Sundays only, or never. */
export type DailyReviewMode = 'ask' | 'weekly' | 'off';

export type DailySuggestionInput = {
  now: Date;
  mode: DailyReviewMode;
  /** Oldest first. */
  decisions: readonly SuggestionDecision[];
  /** Empty where any day will do. */
  trainingDays: readonly Weekday[];
  nextWorkoutName: string | null;
  trainedToday: boolean;
  lastCompleted: { completedAt: string; workoutName: string; avgRpe: number | null } | null;
  readiness: { band?: 'ready' | 'moderate' | 'rest' | null; score?: number | null } | null;
  recommendation: {
    id: string;
    status: string;
    kind: string;
    suggestedProgramName?: string | null;
    rationale: string;
  } | null;
  /** Asked only when a lighter day is suggested: the phone would read all guided routines for it at each start. */
  lighterRoutineLabel: () => string;
  lightWeek: { enabled: boolean; sessions: readonly RatedSession[] };
};

const whyLighter = ({ now, lastCompleted, readiness }: DailySuggestionInput) => {
  if (
    lastCompleted?.avgRpe &&
    lastCompleted.avgRpe >= HARD_EFFORT_RPE &&
    now.getTime() - Date.parse(lastCompleted.completedAt) <= HARD_EFFORT_MS
  ) {
    return translate('ui.lib.dailySuggestions.lighterDayWhyRpe', {
      rpe: lastCompleted.avgRpe,
      weekday: formatDate(lastCompleted.completedAt, dateLocale(), { weekday: 'short' }),
      workout: lastCompleted.workoutName,
    });
  }
  if (readiness?.band !== 'rest') return null;
  return typeof readiness.score === 'number'
    ? translate('ui.lib.dailySuggestions.lighterDayWhyScore', { score: readiness.score })
    : translate('ui.lib.dailySuggestions.lighterDayWhyLow');
};

const lighterDay = (input: DailySuggestionInput): DailySuggestion | null => {
  const { now, trainingDays, nextWorkoutName, trainedToday, lighterRoutineLabel } = input;
  const isTrainingDay = trainingDays.length === 0 || trainingDays.includes(weekdayOf(now));
  if (trainedToday || !nextWorkoutName || !isTrainingDay) return null;
  const idea = { key: `lighter_day:${localDateString(now)}`, kind: 'lighter_day' } as const;
  const why = whyLighter(input);
  if (!why || isSettled(idea, input)) return null;
  return {
    ...idea,
    title: translate('ui.lib.dailySuggestions.lighterDayTitle'),
    why,
    details: [
      { label: translate('ui.lib.dailySuggestions.insteadOfLabel'), value: nextWorkoutName },
      { label: translate('ui.lib.dailySuggestions.tryLabel'), value: lighterRoutineLabel() },
      {
        label: translate('ui.lib.dailySuggestions.yourPlanLabel'),
        value: translate('ui.lib.dailySuggestions.unchanged'),
      },
    ],
  };
};

/** The first sentence; a point within a number ends none. */
const reasonOf = (rationale: string) => {
  const text = rationale.trim();
  const sentence = /^.*?[.!?](?=\s|$)/.exec(text)?.[0] ?? text;
  return sentence.length <= LONGEST_REASON ? sentence : `${sentence.slice(0, LONGEST_REASON - 3)}…`;
};

const programSwitch = (input: DailySuggestionInput): DailySuggestion | null => {
  const { recommendation } = input;
  const program = recommendation?.suggestedProgramName;
  if (!program || recommendation.status !== 'active' || recommendation.kind !== 'switch_program') return null;
  const idea = { key: `switch_program:${recommendation.id}`, kind: 'switch_program' } as const;
  if (isSettled(idea, input)) return null;
  return {
    ...idea,
    title: translate('ui.lib.dailySuggestions.switchProgramTitle', { program }),
    why: reasonOf(recommendation.rationale),
    details: [{ label: translate('ui.lib.dailySuggestions.newProgramLabel'), value: program }],
    recommendationId: recommendation.id,
  };
};

export const computeDailySuggestions = (input: DailySuggestionInput): DailySuggestion[] => {
  const { now, mode, decisions, lightWeek } = input;
  if (mode === 'off' || (mode === 'weekly' && weekdayOf(now) !== 'sun')) return [];
  return [
    lighterDay(input),
    lightWeek.enabled ? lightWeekOffer(now, lightWeek.sessions, decisions) : null,
    programSwitch(input),
  ]
    .filter((suggestion) => suggestion !== null)
    .slice(0, MAX_PER_DAY);
};

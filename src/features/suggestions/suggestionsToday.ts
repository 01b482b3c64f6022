import { isManagedByCoach } from '../../api/coaching/coachPlan';
import type { Readiness } from '../../api/health/recovery';
import type { NextWorkout } from '../../api/training/plans';
import type { Recommendation } from '../../api/training/recommendations';
import type { WorkoutSession } from '../../api/training/workoutSessions';
import type { WorkoutSettings } from '../../api/training/workoutSettings';
import { trainingToday } from '../../api/trainingToday';
import { localDateString } from '../../lib/dates/localDate';
import { averageRpe } from '../../lib/suggestions/averageRpe';
import { computeDailySuggestions, HARD_EFFORT_MS, MAX_PER_DAY } from '../../lib/suggestions/dailySuggestions';
import type { DailyReviewState } from './dailyReviewStore';
import { lighterRoutineLabel } from './lighterRoutine';

/** What the server has answered; what it hasn't counts as absent. */
type Records = {
  history?: readonly WorkoutSession[];
  nextWorkout?: NextWorkout | null;
  readiness?: Readiness;
  recommendation?: Recommendation | null;
  settings?: Pick<WorkoutSettings, 'trainingDays' | 'autoDeloadWeek'>;
};

type CompletedSession = WorkoutSession & { completedAt: string };
const isCompleted = (session: WorkoutSession): session is CompletedSession =>
  session.status === 'completed' && Boolean(session.completedAt);

const latestOf = (sessions: readonly WorkoutSession[]) =>
  sessions
    .filter(isCompleted)
    .reduce<CompletedSession | null>(
      (latest, session) => (latest && latest.completedAt >= session.completedAt ? latest : session),
      null,
    );

/** The ideas that are still open today. Those that were answered count, or a third would follow the second. */
export const suggestionsToday = (
  { history = [], nextWorkout, readiness, recommendation, settings }: Records,
  { mode, decisions }: Pick<DailyReviewState, 'mode' | 'decisions'>,
  now: Date,
) => {
  // Moments compare as texts: years of workouts needn't each be turned into a date.
  const since = new Date(now.getTime() - HARD_EFFORT_MS).toISOString();
  const recent = history.filter(({ startedAt, completedAt }) => (completedAt ?? startedAt) >= since);
  const last = latestOf(recent);
  const training = trainingToday(
    { history: recent, nextWorkout, trainingDays: settings?.trainingDays ?? [] },
    now,
  );
  const isCoached = isManagedByCoach(recommendation) || isManagedByCoach(nextWorkout?.plan);
  const isWeekWanted = settings?.autoDeloadWeek === true;
  const today = localDateString(now);
  const answered = decisions.filter(({ date }) => date === today).length;

  return computeDailySuggestions({
    now,
    mode,
    decisions,
    trainingDays: training.trainingDays,
    nextWorkoutName: nextWorkout?.workout?.name ?? null,
    trainedToday: training.today?.form === 'continue' || training.today?.form === 'completed',
    lastCompleted: last && { ...last, avgRpe: averageRpe(last.setLogs) },
    readiness: readiness ?? null,
    recommendation: isCoached ? null : (recommendation ?? null),
    lighterRoutineLabel,
    lightWeek: { enabled: isWeekWanted, sessions: isWeekWanted ? history.filter(isCompleted) : [] },
  }).slice(0, Math.max(0, MAX_PER_DAY - answered));
};

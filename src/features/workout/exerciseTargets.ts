import type { SetLog } from '../../api/training/workoutSessions';
import type { WorkoutSection } from '../../api/training/workouts';
import type { TextKey, translate as Translate } from '../../i18n/translate';
import type { ExerciseTargets } from '../../lib/training/targetsOf';

type Translator = typeof Translate;

type TimeUnit = 'sec' | 'min';

export const isTimed = ({ targetSeconds }: Pick<ExerciseTargets, 'targetSeconds'>) =>
  (targetSeconds ?? 0) > 0;

/** The unit in which the member reads and enters the times of an exercise. */
export const timeUnitFor = ({ targetSeconds }: Pick<ExerciseTargets, 'targetSeconds'>): TimeUnit =>
  (targetSeconds ?? 0) >= 120 ? 'min' : 'sec';

export const toUnit = (seconds: number, unit: TimeUnit) =>
  Math.round(unit === 'min' ? seconds / 60 : seconds);

export const fromUnit = (value: number, unit: TimeUnit) => Math.round(unit === 'min' ? value * 60 : value);

/** Heads the column with the times of an exercise. */
export const timeHeadKey = (target: Pick<ExerciseTargets, 'targetSeconds'>): TextKey =>
  timeUnitFor(target) === 'min' ? 'ui.train.coachTargets.colMin' : 'ui.train.coachTargets.colSec';

/** What a set counts: repetitions, or for a timed exercise its time in the unit of the exercise. */
export const shownAmount = (
  target: Pick<ExerciseTargets, 'targetSeconds'>,
  { reps, durationSeconds }: Pick<SetLog, 'reps' | 'durationSeconds'>,
) => (isTimed(target) && durationSeconds ? toUnit(durationSeconds, timeUnitFor(target)) : reps);

/** The same for what is planned. */
export const targetAmount = (target: Pick<ExerciseTargets, 'targetReps' | 'targetSeconds'>) =>
  target.targetSeconds && isTimed(target)
    ? toUnit(target.targetSeconds, timeUnitFor(target))
    : target.targetReps;

const rangeText = (low: number, high?: number | null) =>
  high && high > low ? `${low}–${high}` : String(low);

const timeText = (unit: TimeUnit, value: string, translate: Translator) =>
  translate(unit === 'min' ? 'ui.train.coachTargets.minutes' : 'ui.train.coachTargets.seconds', { value });

/** An entered amount to be spoken: without its unit, a time would pass for repetitions. */
export const spokenAmount = (
  target: Pick<ExerciseTargets, 'targetSeconds'>,
  amount: string,
  translate: Translator,
) => (amount && isTimed(target) ? timeText(timeUnitFor(target), amount, translate) : amount);

export const targetText = (target: ExerciseTargets, translate: Translator) => {
  const { targetReps, targetRepsMax, targetSeconds, targetSecondsMax } = target;
  if (!targetSeconds || !isTimed(target)) {
    return translate('ui.train.coachTargets.reps', {
      count: Math.max(targetReps, targetRepsMax ?? 0),
      value: rangeText(targetReps, targetRepsMax),
    });
  }
  const unit = timeUnitFor(target);
  const value = rangeText(toUnit(targetSeconds, unit), targetSecondsMax && toUnit(targetSecondsMax, unit));
  return timeText(unit, value, translate);
};

/** The time of a set that was held or kept up for one; null for repetitions. */
export const loggedTime = (
  { reps, durationSeconds }: Pick<SetLog, 'reps' | 'durationSeconds'>,
  translate: Translator,
) =>
  reps || !durationSeconds
    ? null
    : targetText({ targetSets: 1, targetReps: 0, targetSeconds: durationSeconds }, translate);

/** The target for a place that says by itself what the number counts; a time keeps its unit. */
export const targetValue = (target: ExerciseTargets, translate: Translator) =>
  isTimed(target) ? targetText(target, translate) : rangeText(target.targetReps, target.targetRepsMax);

/** How many repetitions to keep in reserve; null where nobody said. */
export const rirHint = ({ targetRir, targetRirMax }: ExerciseTargets, translate: Translator) =>
  typeof targetRir === 'number'
    ? translate('ui.train.coachTargets.rirHint', {
        count: Math.max(targetRir, targetRirMax ?? 0),
        value: rangeText(targetRir, targetRirMax),
      })
    : null;

/** All sets in one line, as in 3 × 8–12 reps. */
export const prescription = (target: ExerciseTargets, translate: Translator) =>
  translate('ui.train.coachTargets.setsTimes', {
    sets: target.targetSets,
    target: targetText(target, translate),
  });

const FORMAT_KEYS: Record<WorkoutSection['format'], TextKey> = {
  straight: 'ui.train.coachTargets.format.straight',
  superset: 'ui.train.coachTargets.format.superset',
  triset: 'ui.train.coachTargets.format.triset',
  compound: 'ui.train.coachTargets.format.compound',
  giant: 'ui.train.coachTargets.format.giant',
  circuit: 'ui.train.coachTargets.format.circuit',
};

/** Coaches may come to use formats that this version doesn't know. */
export const sectionFormatKey = (format?: string | null): TextKey =>
  Object.entries(FORMAT_KEYS).find(([known]) => known === format)?.[1] ?? FORMAT_KEYS.straight;

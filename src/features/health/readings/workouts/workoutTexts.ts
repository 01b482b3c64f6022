import type { DeviceWorkout, WorkoutActivity } from '../../../../api/health/deviceSync';
import type { TextKey, translate as Translate } from '../../../../i18n/translate';
import { formatMmSs } from '../../../../lib/dates/clockTimes';
import type { IconName } from '../../../../ui/Icon';

const KINDS: Record<WorkoutActivity, { label: TextKey; icon: IconName }> = {
  run: { label: 'ui.recover.watchWorkouts.activityRun', icon: 'footprints' },
  walk: { label: 'ui.recover.watchWorkouts.activityWalk', icon: 'footprints' },
  hike: { label: 'ui.recover.watchWorkouts.activityHike', icon: 'compass' },
  cycle: { label: 'ui.recover.watchWorkouts.activityCycle', icon: 'activity' },
  swim: { label: 'ui.recover.watchWorkouts.activitySwim', icon: 'droplet' },
  strength: { label: 'ui.recover.watchWorkouts.activityStrength', icon: 'dumbbell' },
  yoga: { label: 'ui.recover.watchWorkouts.activityYoga', icon: 'flower' },
  hiit: { label: 'ui.recover.watchWorkouts.activityHiit', icon: 'flame' },
  cardio: { label: 'ui.recover.watchWorkouts.activityCardio', icon: 'heart-pulse' },
  sport: { label: 'ui.recover.watchWorkouts.activitySport', icon: 'trophy' },
  other: { label: 'ui.recover.watchWorkouts.activityOther', icon: 'activity' },
};

/** A newer server may know kinds that this app doesn't. */
export const kindOf = (activity: string) =>
  Object.hasOwn(KINDS, activity) ? KINDS[activity as WorkoutActivity] : KINDS.other;

export const splitDuration = (minutes: number) => {
  const total = Math.max(0, Math.round(minutes));
  return { hours: Math.floor(total / 60), minutes: total % 60 };
};

/** Always metric, like everything that comes from a watch. Empty where there is no distance. */
export const formatDistance = (meters: number | null | undefined) => {
  if (!Number.isFinite(meters) || !meters || meters < 0) return '';
  if (meters < 1000) return `${Math.round(meters)} m`;
  const km = meters / 1000;
  return `${km.toFixed(km >= 10 ? 1 : 2)} km`;
};

/** Below this, a pace says nothing. */
const LEAST_DISTANCE_M = 200;
/** Seconds for a kilometre: nobody is faster, and who is slower stood still. */
const FASTEST = 120;
const SLOWEST = 3600;

export const pacePerKm = (minutes: number, meters: number | null | undefined) => {
  if (!meters || !(meters >= LEAST_DISTANCE_M) || !Number.isFinite(minutes) || minutes <= 0) return null;
  const seconds = (minutes * 60) / (meters / 1000);
  if (seconds < FASTEST || seconds > SLOWEST) return null;
  return formatMmSs(seconds);
};

const ON_FOOT = ['run', 'walk', 'hike'];

/** What was measured, in one line. */
export const workoutFacts = (
  { activity, durationMin, distanceM, activeCalories, avgHr }: DeviceWorkout,
  translate: typeof Translate,
) => {
  const { hours, minutes } = splitDuration(durationMin);
  const pace = ON_FOOT.includes(activity) ? pacePerKm(durationMin, distanceM) : null;
  return [
    hours
      ? translate('ui.recover.watchWorkouts.durationHours', {
          hours,
          minutes: String(minutes).padStart(2, '0'),
        })
      : translate('ui.recover.watchWorkouts.durationMinutes', { minutes }),
    formatDistance(distanceM),
    pace && translate('ui.recover.watchWorkouts.pace', { pace }),
    activeCalories && translate('ui.recover.watchWorkouts.calories', { kcal: activeCalories }),
    avgHr && translate('ui.recover.watchWorkouts.avgHr', { bpm: avgHr }),
  ]
    .filter(Boolean)
    .join(' · ');
};

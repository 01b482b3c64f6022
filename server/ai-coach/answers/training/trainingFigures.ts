import type { ActivityKind } from '../../../../src/api/activity/activities';
import { outingsOf } from '../../../activity/outingsOf';
import { exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise, MuscleGroup } from '../../../content/exercises/exercise';
import { memberCalendar } from '../../../frame/memberCalendar';
import { formatCount } from '../../../progress/insights/insight';
import { minutesBetween } from '../../../training/sessions/sessionFigures';
import { workoutsDone } from '../../../training/workoutsDone';
import { type Asker, unitsOf } from '../../asker';
import { say } from '../../say';
import { type Quantity, within } from '../time/quantity';

const RECORDED = say`You can record one under Workouts.`;

export const distanceOf = (asker: Asker, kind: ActivityKind): Quantity => ({
  kind: 'outings_distance',
  name: kind === 'run' ? 'Runs' : 'Rides',
  did: kind === 'run' ? 'You ran' : 'You rode',
  sort: 'done',
  one: kind,
  many: `${kind}s`,
  text: unitsOf(asker).distanceText,
  between: within(
    outingsOf(asker, kind)
      .map(({ startedOn: date, distanceMeters: value }) => ({ date, value }))
      .reverse(),
  ),
  source: RECORDED,
});

const minutesText = (minutes: number) => {
  const [hours, rest] = [Math.floor(minutes / 60), Math.round(minutes % 60)];
  return [hours && `${hours} h`, (rest || !hours) && `${rest} min`].filter(Boolean).join(' ');
};

export const workoutsOf = (asker: Asker): Quantity => ({
  kind: 'workouts_past',
  name: 'Workouts',
  did: 'You trained',
  sort: 'done',
  one: 'workout',
  many: 'workouts',
  text: minutesText,
  between: within(
    workoutsDone(asker.db, asker.member().id).map(({ startedOn: date, startedAt, completedAt }) => ({
      date,
      value: minutesBetween(startedAt, completedAt),
    })),
  ),
  source: say`Your first one is waiting under Workouts.`,
});

/** Each day's kilograms, or its sets, for some muscles or for all. */
export const workOf = (asker: Asker, figure: 'volumeKg' | 'sets', group?: MuscleGroup): Quantity => {
  const days = new Map<string, number>();
  for (const each of asker.db.workoutSets.workSince(asker.member().id, '')) {
    if (group && exerciseById.get(each.exerciseId)?.muscleGroup !== group) continue;
    days.set(each.startedOn, (days.get(each.startedOn) ?? 0) + each[figure]);
  }
  return {
    kind: figure === 'sets' ? 'sets' : 'volume',
    name: figure === 'sets' ? 'Sets' : 'Weight lifted',
    did: figure === 'sets' ? 'You did' : 'You lifted',
    sort: 'done',
    one: 'workout',
    many: 'workouts',
    text: (value) =>
      figure === 'sets' ? formatCount(value, 'set') : unitsOf(asker).weightText(Math.round(value)),
    between: within(
      [...days]
        .map(([date, value]) => ({ date, value }))
        .filter(({ value }) => value > 0)
        .sort((one, other) => one.date.localeCompare(other.date)),
    ),
    source: say`Log your sets while you train, under Workouts.`,
  };
};

/** The heaviest set of each workout that had it. */
export const liftOf = (asker: Asker, { id, name }: CatalogueExercise): Quantity => {
  const { dateAt } = memberCalendar(asker.member());
  return {
    kind: 'strength',
    name,
    did: `In the ${name}, you lifted`,
    sort: 'measured',
    text: unitsOf(asker).weightText,
    between: within(
      asker.db.workoutSets
        .heaviestSince(asker.member().id, '')
        .flatMap(({ exerciseId, weightKg, completedAt }) =>
          exerciseId === id ? { date: dateAt(completedAt), value: weightKg } : [],
        ),
    ),
    source: say`Log the weight of your sets while you train, under Workouts.`,
  };
};

import type { Activity, ActivityKind } from '../../../../src/api/activity/activities';
import { addDays } from '../../../../src/lib/dates/calendarDates';
import { kmToMi } from '../../../../src/lib/measures/measures';
import { toTenths } from '../../../../src/lib/toTenths';
import { type Answer, unitsOf } from '../../asker';
import { whetherItSays } from '../../question';
import { type Fact, fact, plain, say, together } from '../../say';
import { dayInWords } from '../time/dayInWords';

const isRide = whetherItSays({ english: 'ride, rode, cycle, cycling, bike, biking', hindi: 'cycle chala' });
const isMonth = whetherItSays({ english: 'month', hindi: 'mahina, mahine' });

type Outing = Pick<Activity, 'distanceMeters' | 'durationSeconds'> & { startedOn: string };

/** Of a run its pace, of a ride its speed. */
const speedInWords = (kind: ActivityKind, { distanceMeters, durationSeconds }: Outing, unit: 'km' | 'mi') => {
  const distance = unit === 'km' ? distanceMeters / 1000 : kmToMi(distanceMeters / 1000);
  if (kind === 'ride') {
    return `${toTenths(distance / (durationSeconds / 3600))} ${unit === 'km' ? 'km/h' : 'mph'}`;
  }
  const seconds = Math.round(durationSeconds / distance);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')} min a ${unit === 'km' ? 'km' : 'mile'}`;
};

/** What members ask about their runs and rides is in few figures: how far of late, the latest, the longest and the fastest. */
export const runsAndRides: Answer = (asker) => {
  const { db, member, today, question } = asker;
  const kind: ActivityKind = isRide(question) ? 'ride' : 'run';
  const outings: Outing[] = db.activities.newestOfKind(member().id, kind);
  const [latest] = outings;
  if (!latest) {
    return say`I know of no ${plain(kind)} yet. You can record one under Workouts.`;
  }
  const { distanceText, distanceUnit } = unitsOf(asker);
  const days = isMonth(question) ? 30 : 7;
  const since = addDays(today(member()), -days);
  const recent = outings.filter(({ startedOn }) => startedOn > since);
  const distance = recent.reduce((sum, { distanceMeters }) => sum + distanceMeters, 0);
  const longest = outings.reduce((best, each) => (each.distanceMeters > best.distanceMeters ? each : best));
  const speed = (outing: Outing) => outing.distanceMeters / outing.durationSeconds;
  const fastest = outings.reduce((best, each) => (speed(each) > speed(best) ? each : best));
  const inWords = (label: string, outing: Outing): Fact =>
    fact(
      'outing',
      label,
      `${distanceText(outing.distanceMeters)} ${dayInWords(asker, outing.startedOn)}, ${speedInWords(kind, outing, distanceUnit)}`,
    );
  const span = days === 7 ? 'week' : 'month';
  const total = fact(
    'outings_distance',
    `In the past ${span}`,
    `${distanceText(distance)} in ${recent.length} ${recent.length === 1 ? kind : `${kind}s`}`,
  );
  return together(
    say`In the past ${plain(span)} you logged ${total}.`,
    say`Your latest was ${inWords('Latest', latest)}.`,
    outings.length > 1 &&
      say`The longest was ${inWords('Longest', longest)}, and the fastest ${inWords('Fastest', fastest)}.`,
  );
};

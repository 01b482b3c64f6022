import type { DataStream } from '../../../src/api/health/deviceSync';
import { addDays } from '../../../src/lib/dates/calendarDates';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import type { DaySource } from '../../store/healthDays';
import { latestWeighIn } from '../bodyWeight';
import { latestNight } from '../healthDays';
import { highestWith, latestWith } from '../sources';

const FIRST_DATE = '0000-01-01';

/** What a watch measures every day is in these; years are read only for what isn't. */
const RECENT_DAYS = 30;

const newestIn = (sources: DaySource[]) => ({
  steps: highestWith(sources, 'steps'),
  heartRate: latestWith(sources, 'restingHeartRate'),
  night: latestNight(sources),
  calories: highestWith(sources, 'activeCalories'),
  spo2: latestWith(sources, 'spo2'),
});

const newestOf = (db: Db, memberId: string, today: string) => {
  const recent = newestIn(db.daySources(memberId, addDays(today, -RECENT_DAYS), today));
  if (Object.values(recent).every(Boolean)) return recent;
  return newestIn(db.daySources(memberId, FIRST_DATE, today));
};

type Found = { date: string; deviceName?: string | null };

/** The newest value of each kind of data, wherever it came from. */
export const dataStreams = (db: Db, member: Member, today: string): DataStream[] => {
  const newest = newestOf(db, member.id, today);
  const yesterday = addDays(today, -1);
  const stream = <Source extends Found>(
    key: DataStream['key'],
    label: string,
    found: Source | undefined,
    read: (source: Source) => number,
  ): DataStream => ({
    key,
    label,
    value: found ? read(found) : null,
    date: found?.date ?? null,
    stale: found !== undefined && found.date < yesterday,
    source: found?.deviceName ? 'device' : 'manual',
    deviceName: found?.deviceName ?? null,
  });
  return [
    stream('steps', 'Steps', newest.steps, ({ steps }) => steps),
    stream('heart_rate', 'Heart rate', newest.heartRate, ({ restingHeartRate }) => restingHeartRate),
    stream('sleep', 'Sleep', newest.night, ({ sleepHours }) => sleepHours),
    stream('calories', 'Active calories', newest.calories, ({ activeCalories }) => activeCalories),
    stream('spo2', 'Blood oxygen', newest.spo2, ({ spo2 }) => spo2),
    stream('weight', 'Weight', latestWeighIn(db, member), ({ weightKg }) => weightKg),
  ];
};

import type { DataStream } from '../../src/api/deviceSync';
import type { Member } from '../store/accounts';
import type { Db } from '../store/database';
import { latestWeight } from './bodyWeight';
import { daysBefore } from './daysBefore';
import { latestNight } from './healthDays';
import { highestWith, latestWith } from './sources';

const FIRST_DATE = '0000-01-01';

type Found = { date: string; deviceName?: string | null };

/** The newest value of each kind of data, wherever it came from. */
export const dataStreams = (db: Db, member: Member, today: string): DataStream[] => {
  const sources = db.daySources(member.id, FIRST_DATE, today);
  const yesterday = daysBefore(today, 1);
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
  const weight = latestWeight(db, member, latestWith(sources, 'weightKg'));
  return [
    stream('steps', 'Steps', highestWith(sources, 'steps'), ({ steps }) => steps),
    stream(
      'heart_rate',
      'Heart rate',
      latestWith(sources, 'restingHeartRate'),
      ({ restingHeartRate }) => restingHeartRate,
    ),
    stream('sleep', 'Sleep', latestNight(sources), ({ sleepHours }) => sleepHours),
    stream(
      'calories',
      'Active calories',
      highestWith(sources, 'activeCalories'),
      ({ activeCalories }) => activeCalories,
    ),
    stream('spo2', 'Blood oxygen', latestWith(sources, 'spo2'), ({ spo2 }) => spo2),
    stream('weight', 'Weight', weight, ({ weightKg }) => weightKg),
  ];
};

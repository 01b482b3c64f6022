import type { DeviceSyncBatch, DeviceSyncSample, DeviceSyncWorkout } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import { meanOf } from '../../src/lib/meanOf';
import { roundToHundredths } from '../../src/lib/roundToHundredths';
import { roundToTenths } from '../../src/lib/roundToTenths';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { addMinutes } from '../frame/clock';
import type { Event } from './habits';
import type { Life } from './life';

type Outing = {
  activity: DeviceSyncWorkout['activity'];
  exerciseType: number;
  title?: string;
  at: number;
  minutes: number;
  metresAMinute: number;
};

const OUTINGS: Outing[] = [
  { activity: 'walk', exerciseType: 79, at: 7.2, minutes: 35, metresAMinute: 85 },
  { activity: 'run', exerciseType: 56, title: 'Morning run', at: 6.6, minutes: 28, metresAMinute: 150 },
  { activity: 'cycle', exerciseType: 8, at: 17.1, minutes: 50, metresAMinute: 290 },
  { activity: 'yoga', exerciseType: 83, title: 'Yoga', at: 7, minutes: 30, metresAMinute: 0 },
  { activity: 'swim', exerciseType: 74, at: 8, minutes: 40, metresAMinute: 30 },
];

const SYNCS_AT = 22.5;
const WAKES_AT = 6;

const asksOnce = <Key, Value>(work: (key: Key) => Value) => {
  const known = new Map<Key, Value>();
  return (key: Key) => {
    const value = known.get(key) ?? work(key);
    known.set(key, value);
    return value;
  };
};

/** A watch that is worn day and night, and the phone that passes on what it has measured. */
export const wearWatch = ({ person, phone, calendar }: Life) => {
  const random = createSeededRandom(person.joinedDaysAgo);
  const untrainedVo2max = person.answers.gender === 'female' ? 36 : 44;
  const trained: DeviceSyncWorkout[] = [];
  let watch: Device | undefined;

  const nightBefore = (daysAgo: number): Partial<DeviceSyncSample> => {
    // Left on the charger.
    if (daysAgo > 0 && random.happens(0.08)) return {};
    const wokeUp = calendar.at(daysAgo, WAKES_AT + random.between(0, 0.6));
    const inBed = Math.round(random.between(395, 510));
    const awake = Math.round(random.between(12, 45));
    const asleep = inBed - awake;
    const deep = Math.round(asleep * random.between(0.13, 0.22));
    const rem = Math.round(asleep * random.between(0.17, 0.25));
    const hasStages = daysAgo === 0 || random.happens(0.8);
    return {
      sleepHours: roundToHundredths((hasStages ? asleep : inBed) / 60),
      sleepStart: addMinutes(wokeUp, -inBed).toISOString(),
      sleepEnd: wokeUp.toISOString(),
      sleepInBedMin: inBed,
      ...(hasStages && {
        sleepAwakeMin: awake,
        sleepLightMin: asleep - deep - rem,
        sleepDeepMin: deep,
        sleepRemMin: rem,
      }),
      respiratoryRate: roundToTenths(random.between(13, 16)),
      spo2: random.pick([95, 96, 97, 97, 98]),
    };
  };

  const outingOn = (daysAgo: number): DeviceSyncWorkout[] => {
    if (!random.happens(0.4)) return [];
    const { at, minutes, metresAMinute, ...outing } = random.pick(OUTINGS);
    const start = calendar.at(daysAgo, at);
    const length = Math.round(minutes * random.between(0.8, 1.3));
    return [
      {
        ...outing,
        start: start.toISOString(),
        end: addMinutes(start, length).toISOString(),
        activeCalories: length * 6,
        avgHr: Math.round(random.between(105, 150)),
        ...(metresAMinute && { distanceM: length * metresAMinute }),
      },
    ];
  };

  /** A day as it will have been by midnight; the phone sees as much of it as has passed. */
  const wholeDay = asksOnce((daysAgo: number) => {
    const daysWorn = person.joinedDaysAgo - daysAgo;
    const restingHr = Math.round(68 - daysWorn / 14 + random.between(-2, 2));
    const weeks = daysWorn / 7;
    const weightKg = person.answers.weightKg + weeks * person.weeklyKg + random.between(-0.3, 0.3);
    const hours = Array.from({ length: 24 }, (_, hour) => {
      const isAsleep = hour < WAKES_AT || hour > 22;
      const min = Math.round(restingHr + (isAsleep ? 0 : 8) + random.between(0, 5));
      const avg = Math.round(min + (isAsleep ? 4 : 14) + random.between(0, 6));
      return { hour, min, avg, max: Math.round(avg + random.between(4, isAsleep ? 10 : 45)) };
    });
    return {
      steps: Math.round(random.between(5200, 11_500)),
      night: nightBefore(daysAgo),
      outings: outingOn(daysAgo),
      hours,
      measured: {
        restingHr,
        hrvMs: Math.round(38 + daysWorn / 9 + random.between(-6, 6)),
        stressScore: Math.round(random.between(18, 62)),
        ...(daysAgo % 4 === 0 && {
          weightKg: roundToTenths(weightKg),
          bodyFatPercent: roundToTenths(31 - weeks * 0.15),
        }),
        ...(daysAgo % 9 === 1 && { systolicBp: 112 + (daysAgo % 8), diastolicBp: 72 + (daysAgo % 6) }),
        ...(daysAgo % 11 === 2 && { vo2max: roundToTenths(untrainedVo2max + weeks * 0.2) }),
      } satisfies Partial<DeviceSyncSample>,
    };
  });

  const sampleAt = (daysAgo: number, now: Date): DeviceSyncSample => {
    const { steps, night, outings, hours, measured } = wholeDay(daysAgo);
    const hoursSoFar = Math.min(24, (now.getTime() - calendar.at(daysAgo, 0).getTime()) / 3_600_000);
    const date = calendar.dateOf(daysAgo);
    const [midnight, nextMidnight] = [calendar.at(daysAgo, 0), calendar.at(daysAgo - 1, 0)];
    const workouts = [...outings, ...trained]
      .filter(
        ({ start, end }) =>
          new Date(start) >= midnight && new Date(start) < nextMidnight && new Date(end) <= now,
      )
      .sort((one, other) => one.start.localeCompare(other.start));
    const walked = Math.round(steps * Math.min(1, Math.max(0, (hoursSoFar - WAKES_AT) / 16)));
    const minutes = workouts.reduce(
      (sum, { start, end }) => sum + (Date.parse(end) - Date.parse(start)) / 60_000,
      0,
    );
    const seen = hours.filter(({ hour }) => hour + 1 <= hoursSoFar);
    const last = seen.at(-1);
    return {
      date,
      ...(hoursSoFar > WAKES_AT + 1 && { ...night, ...measured }),
      steps: walked,
      distanceM: Math.round(walked * 0.7),
      activeCalories: Math.round(walked * 0.03 + minutes * 6),
      activeMinutes: Math.round(walked / 400 + minutes),
      ...(last && {
        hrMin: Math.min(...seen.map(({ min }) => min)),
        hrMax: Math.max(...seen.map(({ max }) => max)),
        hrAvg: Math.round(meanOf(seen.map(({ avg }) => avg))),
        hrLatest: last.avg,
        hrLatestAt: calendar.at(daysAgo, last.hour + 0.9).toISOString(),
        hrHourly: seen,
      }),
      ...(workouts.length && { workouts }),
    };
  };

  const sync = async (daysAgo: number, now: Date) => {
    watch ??= await phone.ask<Device>('POST', '/devices', {
      provider: 'health_connect',
      name: 'Health Connect',
      kind: 'other',
    });
    const batch: DeviceSyncBatch =
      daysAgo < (person.watch?.failsForDays ?? 0)
        ? { samples: [], error: 'Quvera has no Health Connect permissions. Turn them on in Health Connect.' }
        : {
            samples: [sampleAt(daysAgo + 1, now), sampleAt(daysAgo, now)],
            workoutsWindow: {
              start: calendar.at(daysAgo + 1, 0).toISOString(),
              end: calendar.at(daysAgo - 1, 0).toISOString(),
            },
          };
    await phone.ask('POST', `/devices/${watch.id}/sync`, batch);
  };

  return {
    /** Every evening, and today just now. */
    syncOn: (daysAgo: number): Event => {
      const hoursToday = (calendar.now.getTime() - calendar.at(0, 0).getTime()) / 3_600_000;
      const hour = daysAgo === 0 ? hoursToday : SYNCS_AT;
      return { hour, act: (now) => sync(daysAgo, now) };
    },
    recordTraining: (start: Date, end: Date) => {
      const minutes = Math.round((end.getTime() - start.getTime()) / 60_000);
      trained.push({
        activity: 'strength',
        exerciseType: 81,
        start: start.toISOString(),
        end: end.toISOString(),
        activeCalories: minutes * 5,
        avgHr: Math.round(random.between(105, 125)),
      });
    },
  };
};

/** What else stands in the list of somebody who has tried several: one fails, one was never used. */
export const ownOtherDevices = async ({ phone }: Life) => {
  const scale = { provider: 'health_connect', kind: 'scale', name: 'Smart Scale' };
  const { id } = await phone.ask<Device>('POST', '/devices', scale);
  await phone.ask('POST', `/devices/${id}/sync`, { samples: [], error: "The scale's app doesn't answer." });
  await phone.ask('POST', '/devices', { provider: 'fitbit', kind: 'band', name: 'Old fitness band' });
  const scopes = ['heart_rate', 'sleep'];
  await phone.ask('POST', '/health-connections', { provider: 'fitbit', scopes });
  await phone.ask('POST', '/health-connections', {
    provider: 'health_connect',
    scopes: ['Steps', 'SleepSession'],
  });
};

import type { BodyCompositionReport } from '../../../src/api/progress/progress';
import { addDays, diffDays } from '../../../src/lib/dates/calendarDates';
import { roundToHundredths } from '../../../src/lib/roundToHundredths';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { memberCalendar } from '../../frame/memberCalendar';
import { bodyMassIndex } from '../../health/bodyMassIndex';
import { mayUseHealth } from '../../health/healthConsent';
import { latestWith } from '../../health/sources';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import type { BodyReading } from '../../store/healthDays';
import { traineeOf } from '../../training/workout/trainee';
import { bmiBand, NOT_RATED, waistToHipBand } from './bodyBands';

type Field = 'weightKg' | 'bodyFatPercent' | 'waistCm' | 'hipsCm';

/** What was typed at a moment, or what one device says of a day. */
type Entry = { [Name in Field]?: number | null } & { at: string; date: string; device?: BodyReading };
type With<Name extends Field> = Entry & { [Known in Name]: number };

/** Two figures belong together when they were measured so close to each other. */
const DAYS_APART = 14;
const TREND_DAYS = 183;

/** Newest date first; within one, what was typed goes before what a device has sent. */
const measuredEntries = (db: Db, member: Member, readings: BodyReading[]): Entry[] => {
  const { dateAt, noonOf } = memberCalendar(member);
  const typed = db.measurements
    .newestFirst(member.id)
    .map((entry): Entry => ({ ...entry, at: entry.loggedAt, date: dateAt(entry.loggedAt) }));
  const sent = readings.map((device): Entry => {
    const { date, weightKg, bodyFatPercent } = device;
    return { at: noonOf(date), date, weightKg, bodyFatPercent, device };
  });
  return [...typed, ...sent].sort((one, other) => other.date.localeCompare(one.date));
};

/** The answers of onboarding stand in for what wasn't measured since. */
const knownEntries = (db: Db, member: Member, measured: Entry[]) => {
  const at = member.onboardingCompletedAt ?? member.createdAt;
  const told = db.assessments.find({ memberId: member.id });
  const answers: Entry = { ...told, at, date: memberCalendar(member).dateAt(at) };
  return <Name extends Field>(field: Name) => {
    const has = (entry: Entry): entry is With<Name> => entry[field] != null;
    const found = measured.filter(has);
    const isOlder = !found[0] || found[0].date < answers.date;
    return isOlder ? [answers, ...found].filter(has) : found;
  };
};

/** Of the same entry, else of the nearest. */
const besides = <Name extends Field>(entry: Entry, field: Name, others: With<Name>[]) => {
  const same = entry[field];
  if (same != null) return same;
  const [from, to] = [addDays(entry.date, -DAYS_APART), addDays(entry.date, DAYS_APART)];
  const daysApart = ({ date }: Entry) => Math.abs(diffDays(date, entry.date));
  const [nearest] = others
    .filter(({ date }) => date >= from && date <= to)
    .sort((one, other) => daysApart(one) - daysApart(other));
  return nearest?.[field] ?? null;
};

/** The device behind the newest weight or fat, where one is. */
const scaleOf = (latest: (Entry | undefined)[], readings: BodyReading[]): BodyCompositionReport['scale'] => {
  const devices = latest.flatMap((entry) => entry?.device ?? []);
  const [scale] = devices.sort((one, other) => other.date.localeCompare(one.date));
  if (!scale) return null;
  const own = readings.filter(({ deviceId }) => deviceId === scale.deviceId);
  const fat = latestWith(own, 'bodyFatPercent')?.bodyFatPercent;
  return {
    deviceName: scale.deviceName,
    lastSyncAt: scale.lastSyncAt ?? scale.receivedAt,
    latestWeightKg: latestWith(own, 'weightKg')?.weightKg ?? null,
    latestBodyFatPercent: fat === undefined ? null : roundToTenths(fat),
  };
};

export const bodyComposition = (db: Db, member: Member, today: string): BodyCompositionReport => {
  const readings = db.bodyReadings(member.id);
  const entriesWith = knownEntries(db, member, measuredEntries(db, member, readings));
  const { age, gender } = traineeOf(db, member.id, today);
  const heightCm = db.assessments.find({ memberId: member.id })?.heightCm ?? null;
  const [weights, fats, hips] = [
    entriesWith('weightKg'),
    entriesWith('bodyFatPercent'),
    entriesWith('hipsCm'),
  ];
  const [weight, fat] = [weights[0], fats[0]];

  const isRated = mayUseHealth(db, member.id);

  const leanMassOf = (entry: With<'bodyFatPercent'>) => {
    const weightKg = besides(entry, 'weightKg', weights);
    return weightKg === null ? null : roundToHundredths(weightKg * (1 - entry.bodyFatPercent / 100));
  };
  const leanMassKg = fat ? leanMassOf(fat) : null;
  const bmi = weight && heightCm ? roundToTenths(bodyMassIndex(weight.weightKg, heightCm)) : null;
  const ratio = entriesWith('waistCm').flatMap((entry) => {
    const hipsCm = besides(entry, 'hipsCm', hips);
    return hipsCm === null ? [] : { value: roundToHundredths(entry.waistCm / hipsCm), at: entry.at };
  })[0];

  const since = addDays(today, -TREND_DAYS);
  const ofEachDay = fats.filter(({ date }, index) => date >= since && date !== fats[index - 1]?.date);
  return {
    latest: {
      weightKg: weight ? { value: weight.weightKg, at: weight.at } : null,
      bodyFatPercent: fat
        ? { value: roundToTenths(fat.bodyFatPercent), at: fat.at, source: fat.device ? 'device' : 'manual' }
        : null,
      leanMassKg: fat && leanMassKg !== null ? { value: leanMassKg, at: fat.at } : null,
      bmi:
        weight && bmi !== null
          ? { value: bmi, at: weight.at, band: isRated ? bmiBand(bmi, age) : NOT_RATED }
          : null,
      waistToHip: ratio
        ? { ...ratio, band: isRated ? waistToHipBand(ratio.value, gender) : NOT_RATED }
        : null,
    },
    heightCm,
    trend: ofEachDay
      .map((entry) => ({
        at: entry.at,
        bodyFatPercent: roundToTenths(entry.bodyFatPercent),
        leanMassKg: leanMassOf(entry),
      }))
      .reverse(),
    scale: scaleOf([weight, fat], readings),
  };
};

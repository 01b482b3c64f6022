import type { DueDose, MedicationAdherence } from '../../src/api/reminders/medications';
import { addDays } from '../../src/lib/dates/calendarDates';
import { isScheduledOn } from '../../src/lib/reminders/isScheduledOn';
import { MINUTES_TO_TAKE_IT } from '../../src/lib/reminders/timeToTake';
import { addMinutes } from '../frame/clock';
import type { Db } from '../store/database';
import type { Schedule, StoredDoseMark, StoredMedication } from '../store/medications';

/** A date where the member is, and how far ahead of UTC their clocks are: +05:30 in India. */
export type MemberDay = { date: string; zone: string };

export const zoneOf = (tzOffsetMinutes: number) => {
  const minutes = Math.abs(tzOffsetMinutes);
  const parts = [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0'));
  return (tzOffsetMinutes > 0 ? '-' : '+') + parts.join(':');
};

const scheduledForOf = ({ date, zone }: MemberDay, time: string) => `${date}T${time}:00${zone}`;
const momentOf = (day: MemberDay, time: string) => new Date(scheduledForOf(day, time));
const endOf = (day: MemberDay) => momentOf(day, '24:00');

const marksOn = (db: Db, { id, memberId }: StoredMedication, { date }: MemberDay) =>
  new Map(db.doseMarks.list({ memberId, medicationId: id, date }).map((mark) => [mark.time, mark]));

/** That held at some time of a day, the first one first. */
const schedulesOn = (db: Db, medication: StoredMedication, day: MemberDay) => {
  const [start, end] = [momentOf(day, '00:00').toISOString(), endOf(day).toISOString()];
  const former = db.formerSchedules.between(medication.id, start, end);
  return [...former, { ...medication, endedAt: null }].filter(({ scheduledAt }) => scheduledAt < end);
};

/** When the doses of a day are due, by the schedules that held at their times. */
export const doseTimes = (db: Db, medication: StoredMedication, day: MemberDay) => {
  const scheduled = schedulesOn(db, medication, day).flatMap((schedule) =>
    schedule.isActive && isScheduledOn(schedule, day.date)
      ? schedule.scheduleTimes.filter((time) => {
          const due = momentOf(day, time).toISOString();
          return due > schedule.scheduledAt && (!schedule.endedAt || due <= schedule.endedAt);
        })
      : [],
  );
  // What was marked stays, though the schedule may have changed before it was due.
  return [...new Set([...scheduled, ...marksOn(db, medication, day).keys()])].sort();
};

const minutesBetween = (one: string, other: string) =>
  Math.abs(Date.parse(`1970-01-01T${one}Z`) - Date.parse(`1970-01-01T${other}Z`)) / 60_000;
const nearestTo = (time: string, times: readonly string[]) =>
  times.reduce((best, each) => (minutesBetween(each, time) < minutesBetween(best, time) ? each : best));

/** Where a change moves a dose: several keep their order, and where some are left out, each new time is that of the nearest. */
const newTimeOf = (time: string, before: readonly string[], after: readonly string[]) => {
  if (after.includes(time)) return time;
  const left = before.filter((each) => !after.includes(each));
  const added = after.filter((each) => !before.includes(each));
  return left.length > added.length
    ? added.find((each) => nearestTo(each, left) === time)
    : added[left.indexOf(time)];
};

/** For each change of a schedule, the new time of every dose that it moves or leaves where it was. */
const movesOf = (schedules: readonly Schedule[]) =>
  schedules.slice(1).map(({ scheduleTimes, repeatMode }, index) => {
    const before = schedules[index]!.scheduleTimes;
    // Whoever changes the time of a medicine for one day means that day.
    const moved = repeatMode === 'once' ? [] : before;
    return new Map(moved.map((time) => [time, newTimeOf(time, before, scheduleTimes)]));
  });

/** All times at which a dose was to be taken, from the first schedule that has `time` on. */
const timesOfDose = (schedules: readonly Schedule[], moves: ReturnType<typeof movesOf>, time: string) => {
  const times = [time];
  for (const move of moves.slice(schedules.findIndex(({ scheduleTimes }) => scheduleTimes.includes(time)))) {
    const next = move.get(times.at(-1)!);
    if (!next) break;
    times.push(next);
  }
  return times;
};

/** A dose that was moved and taken is due at none of its other times: the member would take it twice. */
const timesDoneWith = (db: Db, medication: StoredMedication, day: MemberDay) => {
  const schedules = schedulesOn(db, medication, day);
  const marks = marksOn(db, medication, day);
  const moves = movesOf(schedules);
  const all = new Set(schedules.flatMap(({ scheduleTimes }) => scheduleTimes));
  const doses = [...all].map((time) => timesOfDose(schedules, moves, time));
  return new Set(doses.filter((times) => times.some((time) => marks.get(time)?.status === 'taken')).flat());
};

const isOver = ({ status, snoozedUntil }: StoredDoseMark, now: Date) =>
  status === 'snoozed' && (!snoozedUntil || snoozedUntil <= now.toISOString());

export const dosesOn = (db: Db, medication: StoredMedication, day: MemberDay, now: Date): DueDose[] => {
  const marks = marksOn(db, medication, day);
  const doneWith = timesDoneWith(db, medication, day);
  return doseTimes(db, medication, day).map((time) => {
    const mark = marks.get(time);
    const standing = mark && !isOver(mark, now) ? mark : null;
    const isMissed = now >= addMinutes(momentOf(day, time), MINUTES_TO_TAKE_IT) || now >= endOf(day);
    const unmarked = isMissed ? 'missed' : 'pending';
    return {
      medicationId: medication.id,
      name: medication.name,
      dosage: medication.dosage,
      scheduledFor: scheduledForOf(day, time),
      status: standing?.status ?? (doneWith.has(time) ? 'skipped' : unmarked),
      loggedAt: standing?.loggedAt ?? null,
      snoozedUntil: standing?.snoozedUntil ?? null,
    };
  });
};

/** Of all medicines, in the order in which they are due. Whoever takes two strengths of one reads which it is. */
export const allDosesOn = (db: Db, memberId: string, day: MemberDay, now: Date): DueDose[] => {
  const medications = db.medications.list({ memberId });
  const hasNamesake = ({ id, name }: StoredMedication) =>
    medications.some((other) => other.id !== id && other.name.toLowerCase() === name.toLowerCase());
  return medications
    .flatMap((medication) => {
      const { name, dosage } = medication;
      // Some lists show the dosage beside the name: it is told once.
      const full = dosage && hasNamesake(medication) ? { name: `${name}, ${dosage}`, dosage: '' } : {};
      return dosesOn(db, { ...medication, ...full }, day, now);
    })
    .sort((one, other) => one.scheduledFor.localeCompare(other.scheduledFor));
};

const ADHERENCE_DAYS = 30;

/** What became of the doses of the last days, today's among them. One that is still open isn't counted yet. */
export const adherenceOf = (
  db: Db,
  medication: StoredMedication,
  today: MemberDay,
  now: Date,
): MedicationAdherence => {
  const adherence = { days: ADHERENCE_DAYS, taken: 0, skipped: 0, missed: 0 };
  for (let daysAgo = 0; daysAgo < ADHERENCE_DAYS; daysAgo++) {
    const day = { ...today, date: addDays(today.date, -daysAgo) };
    for (const { status, loggedAt } of dosesOn(db, medication, day, now)) {
      if (status === 'taken' || status === 'missed' || (status === 'skipped' && loggedAt))
        adherence[status] += 1;
    }
  }
  return adherence;
};

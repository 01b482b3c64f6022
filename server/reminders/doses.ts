import type { DueDose, MedicationAdherence } from '../../src/api/reminders/medications';
import { addDays } from '../../src/lib/dates/calendarDates';
import { comesOn } from '../../src/lib/reminders/comesOn';
import { MINUTES_TO_TAKE_IT } from '../../src/lib/reminders/timeToTake';
import { minutesAfter } from '../frame/clock';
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

/** Of a time to which a dose was moved that had been taken. The member has said nothing of this time themselves. */
const CLOSED = { status: 'skipped', snoozedUntil: null, loggedAt: '' } as const;
const isClosed = ({ loggedAt }: StoredDoseMark) => loggedAt === CLOSED.loggedAt;

/** When the doses of a day are due, by the schedules that held at their times. */
export const doseTimes = (db: Db, medication: StoredMedication, day: MemberDay) => {
  const span = [momentOf(day, '00:00').toISOString(), endOf(day).toISOString()] as const;
  const former = db.formerSchedules.between(medication.id, ...span);
  const scheduled = [...former, { ...medication, endedAt: null }].flatMap((schedule) =>
    schedule.isActive && comesOn(schedule, day.date)
      ? schedule.scheduleTimes.filter((time) => {
          const due = momentOf(day, time).toISOString();
          return due > schedule.scheduledAt && (!schedule.endedAt || due <= schedule.endedAt);
        })
      : [],
  );
  // What was marked stays, though the schedule may have changed before it was due.
  const marked = [...marksOn(db, medication, day).values()].filter((mark) => !isClosed(mark));
  return [...new Set([...scheduled, ...marked.map(({ time }) => time)])].sort();
};

/** The new times of doses that were taken. Whoever changes the time of a medicine for one day means that day. */
const timesDoneWith = (db: Db, before: StoredMedication, after: Schedule, day: MemberDay) => {
  if (after.repeatMode === 'once') return [];
  const marks = marksOn(db, before, day);
  const left = before.scheduleTimes.filter((time) => !after.scheduleTimes.includes(time));
  return after.scheduleTimes
    .filter((time) => !before.scheduleTimes.includes(time))
    .filter((time, place) => {
      const mark = marks.get(left[place] ?? '');
      // It may have been moved before.
      return mark && (mark.status === 'taken' || isClosed(mark)) && !marks.has(time);
    });
};

/** Where a member moves a dose of today that they have taken already, it isn't due again: they would take it twice. */
export const closeMoved = (db: Db, before: StoredMedication, after: StoredMedication, day: MemberDay) => {
  const ofDay = { memberId: after.memberId, medicationId: after.id, date: day.date };
  const doneWith = timesDoneWith(db, before, after, day);
  // One that has come meanwhile stays closed, or it would be due again.
  const still = [...after.scheduleTimes, ...doseTimes(db, after, day)];
  for (const time of before.scheduleTimes) {
    if (!still.includes(time)) db.doseMarks.remove({ ...ofDay, time, loggedAt: CLOSED.loggedAt });
  }
  for (const time of doneWith) db.doseMarks.insert({ ...ofDay, time, ...CLOSED });
};

/** The new time of a dose that was taken and then moved. Several keep their order when they are moved. */
export const movedTo = (db: Db, medication: StoredMedication, day: MemberDay, time: string) => {
  const marks = [...marksOn(db, medication, day).values()].sort((one, other) =>
    one.time.localeCompare(other.time),
  );
  const moved = marks.filter(
    (mark) => mark.status === 'taken' && !medication.scheduleTimes.includes(mark.time),
  );
  const place = moved.findIndex((mark) => mark.time === time);
  // Counted from the last one: times by way of which a dose was moved stand before them.
  return place < 0 ? undefined : marks.filter(isClosed).at(place - moved.length)?.time;
};

const isOver = ({ status, snoozedUntil }: StoredDoseMark, now: Date) =>
  status === 'snoozed' && (!snoozedUntil || snoozedUntil <= now.toISOString());

export const dosesOn = (db: Db, medication: StoredMedication, day: MemberDay, now: Date): DueDose[] => {
  const marks = marksOn(db, medication, day);
  return doseTimes(db, medication, day).map((time) => {
    const mark = marks.get(time);
    const standing = mark && !isOver(mark, now) ? mark : null;
    const isMissed = now >= minutesAfter(momentOf(day, time), MINUTES_TO_TAKE_IT) || now >= endOf(day);
    return {
      medicationId: medication.id,
      name: medication.name,
      dosage: medication.dosage,
      scheduledFor: scheduledForOf(day, time),
      status: standing?.status ?? (isMissed ? 'missed' : 'pending'),
      loggedAt: standing?.loggedAt || null,
      snoozedUntil: standing?.snoozedUntil ?? null,
    };
  });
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

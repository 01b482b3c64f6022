import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  DoseMark,
  MealTiming,
  Medication,
  MedicationRepeat,
  NewMedication,
} from '../../src/api/reminders/medications';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { MOST_TIMES_A_DAY } from '../../src/lib/reminders/mostTimesADay';
import { area } from '../frame/area';
import { addMinutes, dateAtOffset } from '../frame/clock';
import { HttpError, notFound } from '../frame/httpErrors';
import { type BodyOf, calendarDate, listOf, moment, oneOf, text, tzOffsetMinutes } from '../frame/schemas';
import type { StoredMedication } from '../store/medications';
import { adherenceOf, allDosesOn, dosesOn, doseTimes, type MemberDay, zoneOf } from './doses';
import { daysOfWeek, refuseEndBeforeStart } from './scheduleFields';

const MOST_MEDICINES = 100;
/** Of all medicines together. Each list of the day's doses goes through all schedules of that day. */
const MOST_CHANGES_A_DAY = 100;

const sorted = <Item>(items: Item[]) => [...new Set(items)].sort();

const clockTime = v.pipe(text(5), v.regex(/^([01]\d|2[0-3]):[0-5]\d$/, "That time doesn't exist."));

const newMedication = v.object({
  name: v.pipe(text(MAX_TEXT_LENGTH.medicineName), v.trim(), v.nonEmpty('Give the medicine a name.')),
  dosage: text(200),
  form: v.nullable(text(100)),
  scheduleTimes: v.pipe(
    listOf(clockTime, MOST_TIMES_A_DAY),
    v.nonEmpty('Choose at least one time.'),
    v.transform(sorted),
  ),
  daysOfWeek: v.pipe(daysOfWeek, v.transform(sorted)),
  startDate: calendarDate,
  endDate: v.nullable(calendarDate),
  notes: v.nullable(text(1000)),
  isActive: v.boolean(),
  repeatMode: oneOf<MedicationRepeat>()(['once', 'daily', 'selected']),
  mealTiming: v.nullable(oneOf<MealTiming>()(['before_food', 'after_food'])),
  pushEnabled: v.boolean(),
  soundEnabled: v.boolean(),
  vibrationEnabled: v.boolean(),
  detailedPreview: v.boolean(),
}) satisfies BodyOf<NewMedication>;

/** As the list of doses has written it: the member's date and time, and where their clocks stood. */
const dose = v.pipe(
  text(25),
  v.regex(/^[\d-]{10}T([01]\d|2[0-3]):[0-5]\d:00[+-](0\d|1[0-4]):[0-5]\d$/),
  v.transform((written) => ({
    date: written.slice(0, 10),
    time: written.slice(11, 16),
    zone: written.slice(19),
  })),
  v.object({ date: calendarDate, time: v.string(), zone: v.string() }),
);

const mark = v.variant('status', [
  v.object({ scheduledFor: dose, status: v.picklist(['taken', 'skipped']) }),
  v.object({ scheduledFor: dose, status: v.literal('snoozed'), snoozedUntil: moment }),
]) satisfies v.GenericSchema<DoseMark, unknown>;

const toMedication = ({ memberId, scheduledAt, ...shown }: StoredMedication): Medication => shown;

const scheduleOf = ({
  scheduleTimes,
  daysOfWeek,
  startDate,
  endDate,
  repeatMode,
  isActive,
}: NewMedication) => ({ scheduleTimes, daysOfWeek, startDate, endDate, repeatMode, isActive });

export const medications = area('/medications', (services) => {
  const { get, post, patch, del, member, db, clock } = services;

  const find = (id: string) => {
    const found = db.medications.find({ memberId: member().id, id });
    if (!found) throw notFound("We couldn't find that medicine.");
    return found;
  };

  const refuseIfChangedTooOften = (memberId: string, now: Date) => {
    // Up to now: a server whose clock was ahead for a while would bar whoever changed theirs then for as long.
    const lastDay = [addMinutes(now, -24 * 60), now].map((at) => at.toISOString());
    if (db.formerSchedules.countBetween(memberId, ...lastDay)!.count < MOST_CHANGES_A_DAY) return;
    const message = `You have changed the times of your medicines ${MOST_CHANGES_A_DAY} times in 24 hours. Please try again later.`;
    throw new HttpError(429, 'too_many_changes', message);
  };

  /** A phone that shows a dose as open may not know yet that it was taken: nobody is to take it twice. */
  const refuseIfDone = (medication: StoredMedication, day: MemberDay, time: string) => {
    const place = doseTimes(db, medication, day).indexOf(time);
    const { status, loggedAt } = dosesOn(db, medication, day, clock.now())[place] ?? {};
    if (status === 'taken' || status === 'skipped') {
      // Without a moment it is closed since it was taken at another time.
      const marked = loggedAt ? status : 'taken';
      throw new HttpError(409, 'dose_done', `You have marked this dose as ${marked} already.`);
    }
  };

  get('/', () => ({ items: db.medications.list({ memberId: member().id }).map(toMedication) }));

  post('/', { body: newMedication }, ({ body }) => {
    refuseEndBeforeStart(body);
    if (db.medications.list({ memberId: member().id }).length >= MOST_MEDICINES) {
      const message = `You can keep ${MOST_MEDICINES} medicines. Delete one that you no longer take.`;
      throw new HttpError(409, 'too_many_medicines', message);
    }
    const medication: Medication = { id: randomUUID(), ...body };
    db.medications.insert({
      ...medication,
      memberId: member().id,
      scheduledAt: clock.now().toISOString(),
    });
    return medication;
  });

  patch('/:medicationId', { body: v.partial(newMedication) }, ({ params, body }) => {
    const before = find(params.medicationId);
    const after = { ...before, ...body };
    refuseEndBeforeStart(after);
    const { id, memberId, scheduledAt } = before;
    const former = scheduleOf(before);
    const isRescheduled = JSON.stringify(former) !== JSON.stringify(scheduleOf(after));
    if (isRescheduled) refuseIfChangedTooOften(memberId, clock.now());
    db.transaction(() => {
      db.medications.update({ memberId, id }, body);
      if (!isRescheduled) return;
      const now = clock.now().toISOString();
      db.formerSchedules.insert({ memberId, medicationId: id, ...former, scheduledAt, endedAt: now });
      db.medications.update({ memberId, id }, { scheduledAt: now });
    });
    return toMedication(after);
  });

  del('/:medicationId', ({ params }) => {
    const { id, memberId } = find(params.medicationId);
    db.medications.remove({ memberId, id });
  });

  const day = v.object({ date: calendarDate, tzOffsetMinutes });
  get('/due', { query: day }, ({ query: { date, tzOffsetMinutes } }) => {
    const shown = { date, zone: zoneOf(tzOffsetMinutes) };
    return { items: allDosesOn(db, member().id, shown, clock.now()) };
  });

  get('/:medicationId/adherence', { query: v.object({ tzOffsetMinutes }) }, ({ params, query }) => {
    const now = clock.now();
    const today = { date: dateAtOffset(now, query.tzOffsetMinutes), zone: zoneOf(query.tzOffsetMinutes) };
    return adherenceOf(db, find(params.medicationId), today, now);
  });

  post('/:medicationId/doses', { body: mark }, ({ params, body, context }) => {
    const medication = find(params.medicationId);
    const { date, time } = body.scheduledFor;
    if (!doseTimes(db, medication, body.scheduledFor).includes(time)) {
      throw new HttpError(409, 'not_scheduled', 'This dose is no longer scheduled.');
    }
    const marked = { memberId: medication.memberId, medicationId: medication.id, date, time };
    db.transaction(() => {
      if (body.status === 'snoozed' || context.req.header('if-none-match'))
        refuseIfDone(medication, body.scheduledFor, time);
      db.doseMarks.remove(marked);
      db.doseMarks.insert({
        ...marked,
        status: body.status,
        snoozedUntil: body.status === 'snoozed' ? body.snoozedUntil : null,
        loggedAt: clock.now().toISOString(),
      });
    });
  });

  del('/:medicationId/doses', { query: v.object({ scheduledFor: dose }) }, ({ params, query, context }) => {
    const medication = find(params.medicationId);
    const { date, time } = query.scheduledFor;
    db.transaction(() => {
      if (context.req.header('if-match')) refuseIfDone(medication, query.scheduledFor, time);
      db.doseMarks.remove({ memberId: medication.memberId, medicationId: medication.id, date, time });
    });
  });
});

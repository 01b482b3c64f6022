import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { NewReminder, Reminder, ReminderCategory } from '../../src/api/reminders/reminders';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { type BodyOf, calendarDate, integerFrom, oneOf, text } from '../frame/schemas';
import { daysOfWeek, refuseEndBeforeStart } from './scheduleFields';

const newReminder = v.object({
  category: oneOf<ReminderCategory>()(['workout', 'meal', 'water', 'measurement', 'general']),
  label: v.pipe(
    text(300, "A reminder's name has at most 300 characters."),
    v.trim(),
    v.nonEmpty('Give the reminder a name.'),
  ),
  hour: integerFrom(0, 23),
  minute: integerFrom(0, 59),
  daysOfWeek,
  playSound: v.boolean(),
  isEnabled: v.boolean(),
  startDate: v.nullish(calendarDate),
  endDate: v.nullish(calendarDate),
}) satisfies BodyOf<NewReminder>;

/** The phones themselves remind their members; here the reminders are only kept. */
export const reminders = area('/reminders', ({ get, post, patch, del, member, db }) => {
  get('/', () => ({
    items: db.reminders.list({ memberId: member().id }).map(({ memberId, ...shown }): Reminder => shown),
  }));

  post('/', { body: newReminder }, ({ body }) => {
    refuseEndBeforeStart(body);
    const { startDate = null, endDate = null, ...rest } = body;
    const reminder: Required<Reminder> = { id: randomUUID(), ...rest, startDate, endDate };
    db.reminders.insert({ memberId: member().id, ...reminder });
    return reminder;
  });

  patch('/:reminderId', { body: v.partial(newReminder) }, ({ params, body }) => {
    const own = { memberId: member().id, id: params.reminderId };
    const before = db.reminders.find(own);
    if (!before) throw notFound("We couldn't find that reminder.");
    const { memberId, ...reminder } = { ...before, ...body };
    // Only where a date is given: one saved before this was checked can still be switched off.
    if (body.startDate !== undefined || body.endDate !== undefined) refuseEndBeforeStart(reminder);
    db.reminders.update(own, body);
    return reminder satisfies Reminder;
  });

  del('/:reminderId', ({ params }) => {
    const gone = db.reminders.remove({ memberId: member().id, id: params.reminderId });
    if (!gone) throw notFound("We couldn't find that reminder.");
  });
});

import * as v from 'valibot';
import type { NotificationPreferences } from '../../src/api/reminders/notificationPreferences';
import { area } from '../frame/area';
import { invalidFields } from '../frame/httpErrors';
import { type BodyOf, text } from '../frame/schemas';

const time = v.nullable(
  v.pipe(text(5), v.regex(/^([01]\d|2[0-3]):[0-5]\d$/, 'Use 24-hour HH:MM, e.g. 22:00.')),
);

const changes = v.partial(
  v.object({
    masterEnabled: v.boolean(),
    workoutReminders: v.boolean(),
    mealReminders: v.boolean(),
    hydrationReminders: v.boolean(),
    coachMessages: v.boolean(),
    billing: v.boolean(),
    marketing: v.boolean(),
    quietHoursStart: time,
    quietHoursEnd: time,
    frequencyCap: v.nullable(v.picklist([3, 5, 10, 20])),
  }),
) satisfies BodyOf<Partial<NotificationPreferences>>;

const FIRST_PREFERENCES = {
  workoutReminders: true,
  mealReminders: true,
  hydrationReminders: true,
  coachMessages: true,
  billing: true,
  marketing: false,
  quietHoursStart: null,
  quietHoursEnd: null,
  frequencyCap: null,
};

export const notificationPreferences = area('/users/me/notification-preferences', (services) => {
  const { get, patch, member, db } = services;

  const preferences = (): NotificationPreferences => {
    const { id, notificationsEnabled } = member();
    const { memberId, ...chosen } = db.notificationPreferences.find({ memberId: id }) ?? {
      ...FIRST_PREFERENCES,
      memberId: id,
    };
    return { masterEnabled: notificationsEnabled, ...chosen };
  };

  get('/', preferences);

  patch('/', { body: changes }, ({ body }) => {
    const { masterEnabled, ...chosen } = { ...preferences(), ...body };
    if ((chosen.quietHoursStart === null) !== (chosen.quietHoursEnd === null)) {
      throw invalidFields({ quietHoursEnd: ['Set both a start and an end time, or clear both.'] });
    }
    const { id } = member();
    db.transaction(() => {
      db.members.update({ id }, { notificationsEnabled: masterEnabled });
      db.notificationPreferences.remove({ memberId: id });
      db.notificationPreferences.insert({ memberId: id, ...chosen });
    });
    return { masterEnabled, ...chosen } satisfies NotificationPreferences;
  });
});

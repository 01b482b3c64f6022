import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { DueDose, Medication } from '../../../api/reminders/medications';
import type { NotificationPreferences } from '../../../api/reminders/notificationPreferences';
import type { Reminder, ReminderCategory } from '../../../api/reminders/reminders';
import { resetClock, setNow, setZone } from '../../../platform/clock.fake';
import { keyValueStore, resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import { notifications, planned, resetNotifications, shown } from '../../../platform/notifications.fake';
import { alertQueue } from './alertQueue';
import { clearDoseWithReminder, logDoseWithReminder } from './logDoseWithReminder';
import { applyReminderPreferences, silencingSwitches } from './reminderAlerts';
import { syncMedicationNotifications, syncScheduledNotifications } from './syncAlerts';

/** A Monday. */
const NOW = new Date(2026, 5, 1, 12, 0);

const reminder = (id: string, changes: Partial<Reminder> = {}): Reminder => ({
  id,
  category: 'water',
  label: 'Drink a glass',
  hour: 15,
  minute: 30,
  daysOfWeek: [1, 5],
  playSound: true,
  isEnabled: true,
  ...changes,
});
const medicine = (id: string, changes: Partial<Medication> = {}): Medication => ({
  id,
  name: ' Metformin ',
  dosage: '500 mg',
  form: null,
  notes: null,
  mealTiming: null,
  scheduleTimes: ['08:00'],
  daysOfWeek: [1],
  startDate: '2026-05-01',
  endDate: null,
  isActive: true,
  repeatMode: 'selected',
  pushEnabled: true,
  soundEnabled: true,
  vibrationEnabled: true,
  detailedPreview: false,
  ...changes,
});

const ids = () => [...planned.keys()].sort();

beforeEach(async () => {
  setNow(NOW);
  await alertQueue.memberReady('asha');
});
afterEach(() => {
  stopFakeServer();
  resetNotifications();
  resetKeyValueStore();
  resetClock();
  jest.restoreAllMocks();
});

test('a reminder rings each week or day, or on its dates, without saying more than its label', async () => {
  await syncScheduledNotifications([
    reminder('weekly'),
    reminder('daily', { daysOfWeek: [0, 1, 2, 3, 4, 5, 6] }),
    reminder('ends', { endDate: '2026-06-05', playSound: false, category: 'general' }),
    reminder('off', { isEnabled: false }),
    reminder('ended', { endDate: '2026-05-31' }),
  ]);
  expect([...planned.values()]).toEqual([
    {
      id: 'asha/reminder/weekly/1/15:30',
      title: 'Water reminder',
      body: 'Drink a glass',
      sound: true,
      weekly: { weekday: 1, hour: 15, minute: 30 },
    },
    expect.objectContaining({
      id: 'asha/reminder/weekly/5/15:30',
      weekly: { weekday: 5, hour: 15, minute: 30 },
    }),
    expect.objectContaining({ id: 'asha/reminder/daily/15:30', weekly: { hour: 15, minute: 30 } }),
    {
      id: 'asha/reminder/ends/2026-06-01/15:30',
      title: 'Reminder',
      body: 'Drink a glass',
      sound: false,
      at: new Date(2026, 5, 1, 15, 30),
    },
    expect.objectContaining({ id: 'asha/reminder/ends/2026-06-05/15:30' }),
  ]);
});

test('a medicine keeps its name to itself, and rings or shakes as the member wants', async () => {
  await syncMedicationNotifications([
    medicine('private'),
    medicine('named', { detailedPreview: true, vibrationEnabled: false, scheduleTimes: ['soon', '09:05'] }),
    medicine('shaking', {
      soundEnabled: false,
      repeatMode: 'once',
      startDate: '2026-06-01',
      scheduleTimes: ['07:00', '21:00'],
    }),
    medicine('paused', { isActive: false }),
    medicine('silent', { pushEnabled: false }),
  ]);
  const [first, named, shaking, ...others] = [...planned.values()];
  expect(others).toEqual([]);
  expect(first).toEqual({
    id: 'asha/medicine/private/1/08:00',
    channel: 'medicine',
    title: 'Quvera',
    body: 'You have a scheduled reminder\nOpen Quvera to view details.',
    sound: true,
    vibration: [0, 250, 250, 250],
    data: { kind: 'medication', medicationId: 'private', time: '08:00', deepLink: '/medicine/due' },
    weekly: { weekday: 1, hour: 8, minute: 0 },
  });
  expect(named).toMatchObject({ body: 'Metformin\nOpen Quvera to view details.', channel: 'medicine-sound' });
  expect(shaking).toMatchObject({ channel: 'medicine-vibration', at: new Date(2026, 5, 1, 21, 0) });
});

test('preferences leave out whole kinds of reminders, and it can be told by which switch', () => {
  const categories: ReminderCategory[] = ['workout', 'meal', 'water', 'measurement', 'general'];
  const all = categories.map((category) => reminder(category, { category }));
  const preferences = {
    masterEnabled: true,
    workoutReminders: true,
    mealReminders: true,
    hydrationReminders: false,
  };
  const withChanges = (changes: Partial<NotificationPreferences>) =>
    ({ ...preferences, ...changes }) as NotificationPreferences;
  const kept = (changes: Partial<NotificationPreferences>) =>
    applyReminderPreferences(all, withChanges(changes)).map(({ id }) => id);
  expect(applyReminderPreferences(all, undefined)).toBe(all);
  expect(kept({})).toEqual(['workout', 'meal', 'measurement', 'general']);
  expect(kept({ masterEnabled: false })).toEqual([]);

  const silencing = (changes: Partial<NotificationPreferences>, reminders = all) =>
    silencingSwitches(reminders, withChanges(changes)).map((key) => key.split('.').at(-1));
  expect(silencingSwitches(all, undefined)).toEqual([]);
  expect(silencing({ mealReminders: false })).toEqual(['catMeal', 'catHydration']);
  expect(silencing({ masterEnabled: false })).toEqual(['pushTitle']);
  const off = all.map((each) => ({ ...each, isEnabled: false }));
  expect(silencing({ masterEnabled: false }, off)).toEqual([]);
});

test('two syncs at once plan everything once, by the newest list, and leave what others have planned', async () => {
  await notifications.schedule({ id: 'rest', title: 'Rest over', data: { kind: 'rest-over' } }, 60);
  await notifications.scheduleAt({ id: 'diary', title: 'Quvera', data: { kind: 'private-reminder' } }, NOW);
  await Promise.all([
    syncScheduledNotifications([reminder('one'), reminder('two')]),
    syncMedicationNotifications([medicine('pills')]),
    syncScheduledNotifications([reminder('two', { daysOfWeek: [1] })]),
  ]);
  expect(ids()).toEqual(['asha/medicine/pills/1/08:00', 'asha/reminder/two/1/15:30', 'diary', 'rest']);
  await syncScheduledNotifications([]);
  expect(ids()).toEqual(['asha/medicine/pills/1/08:00', 'diary', 'rest']);
});

test('what the phone refuses keeps nothing else from ringing, and is told at the end', async () => {
  const plan = jest.spyOn(notifications, 'scheduleWeekly');
  plan.mockRejectedValueOnce(new Error('Maximum limit of concurrent alarms 500 reached'));
  // There is room once the old ones are gone.
  await syncScheduledNotifications([reminder('one')]);
  expect(ids()).toHaveLength(2);
  plan.mockImplementation(async (alert) => {
    if (alert.id.includes('impossible')) throw new Error('Not a time');
    planned.set(alert.id, alert);
  });
  const sync = syncScheduledNotifications([reminder('impossible'), reminder('two', { daysOfWeek: [1] })]);
  await expect(sync).rejects.toThrow('2 alerts');
  expect(ids()).toEqual(['asha/reminder/two/1/15:30']);
});

test('a medicine rings also where reminders have taken all the room that the phone has', async () => {
  const alarms = new Set<string>();
  // A phone lists also what it refuses, and lists in any order.
  jest.spyOn(notifications, 'scheduleWeekly').mockImplementation(async (alert) => {
    planned.set(alert.id, alert);
    if (alarms.size >= 500 && !alarms.has(alert.id)) throw new Error('Too many alarms');
    alarms.add(alert.id);
  });
  const { cancel, planned: list } = notifications;
  jest.spyOn(notifications, 'cancel').mockImplementation(async (id) => {
    alarms.delete(id);
    await cancel(id);
  });
  jest.spyOn(notifications, 'planned').mockImplementation(async () => {
    const listed = await list();
    return [...listed.slice(350), ...listed.slice(0, 350)];
  });
  const weekdays = { daysOfWeek: [1, 2, 3, 4, 5] };
  const reminders = Array.from({ length: 105 }, (_, count) => reminder(`${count}`, weekdays));
  for (const _ of ['at first', 'at the next refresh']) {
    await expect(syncScheduledNotifications(reminders)).rejects.toThrow();
    await syncMedicationNotifications([medicine('pills', weekdays)]);
    expect([...alarms].filter((id) => id.includes('pills'))).toHaveLength(5);
    // No more of the reminders fall silent than that takes.
    expect(alarms.size).toBe(500);
  }
});

describe('a phone that changes hands', () => {
  const fill = async () => {
    await syncScheduledNotifications([reminder('tea', { daysOfWeek: [1] })]);
    await syncMedicationNotifications([medicine('pills')]);
    await notifications.show({ id: 'asha/medicine/pills/1/08:00', title: 'Quvera', body: 'Metformin' });
  };
  const ashas = ['asha/medicine/pills/1/08:00', 'asha/reminder/tea/1/15:30'];

  test('keeps no alert of whoever signs out, nor one that has rung', async () => {
    await fill();
    const late = syncMedicationNotifications([medicine('pills', { daysOfWeek: [1, 2, 3] })]);
    await alertQueue.unregister();
    await late;
    expect([ids(), [...shown.keys()]]).toEqual([[], []]);
    await fill();
    expect(ids()).toEqual([]);
  });

  test('keeps them when a session merely ends, until somebody else signs in', async () => {
    await fill();
    await alertQueue.signedOut();
    expect(ids()).toEqual(ashas);
    await alertQueue.memberReady('asha');
    expect(ids()).toEqual(ashas);
    await alertQueue.signedOut();
    await alertQueue.memberReady('ravi');
    expect([ids(), [...shown.keys()]]).toEqual([[], []]);
  });

  test('erases those of a deleted account, whoever is signed in by then', async () => {
    await fill();
    await alertQueue.erase('ravi');
    expect(ids()).toEqual(ashas);
    await alertQueue.erase('asha');
    expect(ids()).toEqual([]);
    expect(await keyValueStore.get('quvera.alerts.member')).not.toContain('asha');
  });

  test('finishes later what it refused at the sign-out, without a loss for whoever has come since', async () => {
    await fill();
    const cancel = jest.spyOn(notifications, 'cancel').mockRejectedValue(new Error('The phone is busy'));
    await expect(alertQueue.unregister()).rejects.toThrow();
    await expect(alertQueue.memberReady('ravi')).rejects.toThrow();
    await syncMedicationNotifications([medicine('drops')]).catch(() => {});
    await expect(alertQueue.signedOut()).rejects.toThrow();
    cancel.mockRestore();
    await alertQueue.signedOut();
    expect(ids()).toEqual(['ravi/medicine/drops/1/08:00']);
  });
});

test('a mark silences its dose, unless it was made long before and no flight explains that', async () => {
  const rings = async (hourOfMark: number, day = 1) => {
    setNow(new Date(2026, 5, day, 12, 0));
    const dose = {
      medicationId: 'pills',
      scheduledFor: `2026-06-0${day}T17:00:00-04:00`,
      status: 'taken',
      loggedAt: new Date(2026, 5, day, hourOfMark).toISOString(),
    } as DueDose;
    await syncMedicationNotifications([medicine('pills', { scheduleTimes: ['17:00'] })], [dose]);
    return ids().includes('asha/medicine/pills/1/17:00');
  };
  expect([await rings(15), await rings(12)]).toEqual([false, true]);
  setZone('Asia/Kolkata', -330);
  expect([await rings(12), await rings(12, 8)]).toEqual([false, true]);
});

describe('a dose', () => {
  const dose = '2026-06-01T08:00:00+05:30';
  const snoozes = () => ids().filter((id) => id.includes('/snooze/'));

  test('that is snoozed comes again once, and not once it is taken, also after a flight', async () => {
    const requests = startFakeServer(() => [204]);
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    setNow(new Date(2026, 5, 1, 12, 5));
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    await syncMedicationNotifications([medicine('pills', { scheduleTimes: [] })]);
    expect([...planned.values()]).toMatchObject([
      { data: { kind: 'medication-snooze', scheduledFor: dose }, at: new Date(2026, 5, 1, 12, 15) },
    ]);
    expect(requests[1]?.body).toEqual({
      scheduledFor: dose,
      status: 'snoozed',
      snoozedUntil: new Date(2026, 5, 1, 12, 15).toISOString(),
    });
    await logDoseWithReminder('pills', '2026-06-01T08:00:00+00:00', 'taken');
    expect(snoozes()).toEqual([]);
  });

  test.each<[string, Medication[]]>([
    ['deleted', []],
    ['paused', [medicine('pills', { isActive: false })]],
    ['silenced', [medicine('pills', { pushEnabled: false })]],
  ])('that is snoozed comes no more once its medicine was %s', async (_, medicines) => {
    startFakeServer(() => [204]);
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    await syncMedicationNotifications(medicines);
    expect(snoozes()).toEqual([]);
  });

  test('whose mark has only lost its answer rings as the server shows it', async () => {
    const kept = { medicationId: 'pills', scheduledFor: dose };
    startFakeServer(({ line, body }) => {
      if (line.startsWith('GET /medications/due?date=2026-06-01&')) return [200, { items: [kept] }];
      Object.assign(kept, body ?? { status: 'pending' });
      return 'no answer';
    });
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    expect(snoozes()).toHaveLength(1);
    await logDoseWithReminder('pills', dose, 'taken', medicine('pills'));
    expect(snoozes()).toEqual([]);
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    await clearDoseWithReminder(kept as DueDose);
    expect(snoozes()).toEqual([]);
  });

  test('that may be snoozed comes again, though nobody knows', async () => {
    startFakeServer(() => 'no answer');
    await expect(logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'))).rejects.toThrow();
    expect(snoozes()).toHaveLength(1);
  });

  test('whose mark fails, or comes late for another member, changes no alert', async () => {
    let comesBetween = async () => {};
    const server = startFakeServer(async () => {
      await comesBetween();
      return server.length === 2 ? 'no answer' : [204];
    });
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    await expect(logDoseWithReminder('pills', dose, 'taken')).rejects.toThrow();
    expect(snoozes()).toHaveLength(1);
    comesBetween = () => alertQueue.memberReady('ravi');
    await logDoseWithReminder('pills', dose, 'snoozed', medicine('pills'));
    expect(snoozes()).toEqual([]);
  });
});

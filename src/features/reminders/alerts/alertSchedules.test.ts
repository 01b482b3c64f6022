import type { DueDose, Medication } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import { addDays, weekdayIndex } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { createSeededRandom, type SeededRandom } from '../../../lib/seededRandom';
import type { KeyValueStore } from '../../../platform/keyValueStore';
import type { LocalNotification, Notifications, WeeklyTime } from '../../../platform/notifications';
import { type Alert, clockText } from './alert';
import { createAlertQueue } from './createAlertQueue';
import { medicineAlerts, snoozeAlert, snoozeId } from './medicineAlerts';
import { reminderAlerts } from './reminderAlerts';

/*
 * Random lives of one phone. Lists change, doses are snoozed and taken, members sign out and others in, days pass, and
 * all the while the phone refuses things and the app is closed at any step.
 */
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const LIVES = Number(process.env.LIVES ?? 1000);
const EVENTS = Number(process.env.EVENTS ?? 150);

const DAY_MS = 86_400_000;
/** By what an alert's id begins with: as far as a phone plans reminders, and as far as courses of medicines reach. */
const DAYS_SEEN = { reminder: 14, medicine: 60 };

type Planned = LocalNotification & { when: Date | WeeklyTime };
type Lists = { reminders: Reminder[]; medications: Medication[]; done: DueDose[] };

/** Lets everything run that doesn't wait for the phone. */
const settle = () => new Promise<void>((resolve) => process.nextTick(resolve));

/** A phone that answers when the test says so. It keeps what it was told, whatever becomes of the app. */
const createPhone = ({ happens }: SeededRandom, onCancel: (id: string) => void) => {
  const planned = new Map<string, Planned>();
  const entries = new Map<string, string>();
  type Call = { name: string; mayBeRefused: boolean; finish(isRefused: boolean): void; appCloses(): void };
  let calls: Call[] = [];
  const call = <T>(name: string, work: () => T, mayBeRefused = true): Promise<T> =>
    new Promise((resolve, reject) => {
      calls.push({
        name,
        mayBeRefused,
        finish: (isRefused) => (isRefused ? reject(new Error('The phone is busy')) : resolve(work())),
        // The phone may still do what it was asked for; the app never hears of it.
        appCloses: () => happens(0.5) && work(),
      });
    });
  const plan = (notification: LocalNotification, when: Date | WeeklyTime) =>
    call(`plan ${notification.id}`, () => {
      planned.set(notification.id, { ...notification, when });
    });
  const notifications: Partial<Notifications> = {
    scheduleAt: plan,
    scheduleWeekly: plan,
    planned: () => call('list', () => [...planned.values()].map(({ id, data }) => ({ id, data }))),
    presented: async () => [],
    cancel: (id) =>
      call(`cancel ${id}`, () => {
        if (planned.delete(id)) onCancel(id);
      }),
  };
  const store: Partial<KeyValueStore> = {
    get: (key) => call('read', () => entries.get(key) ?? null, false),
    set: (key, value) => call('write', () => void entries.set(key, value), false),
    remove: (key) => call('remove', () => void entries.delete(key), false),
  };
  return {
    planned,
    startQueue: () => createAlertQueue(notifications as Notifications, store as KeyValueStore),
    isIdle: () => calls.length === 0,
    /** Gives what it was. */
    finishOne: (mayRefuse: boolean) => {
      const next = calls.shift();
      const isRefused = mayRefuse && Boolean(next?.mayBeRefused) && happens(0.1);
      next?.finish(isRefused);
      return `${next?.name}${isRefused ? ': refused' : ''}`;
    },
    closeApp: () => {
      for (const { appCloses } of calls) appCloses();
      calls = [];
    },
    /** What has rung is gone, unless it comes again. */
    ring: (now: Date) => {
      for (const [id, { when }] of planned) if (when instanceof Date && when <= now) planned.delete(id);
    },
  };
};

const dayAndTime = (at: Date) => `${localDateString(at)} ${clockText(at.getHours(), at.getMinutes())}`;
const daysFrom = (now: Date, days: number) =>
  Array.from({ length: days }, (_, later) => addDays(localDateString(now), later));

/** When the phone will ring in the next days, and for what. */
const ringing = (planned: Planned[], now: Date) =>
  planned
    .flatMap(({ id, when, body }) => {
      const dates = daysFrom(now, DAYS_SEEN[id.split('/')[1] as keyof typeof DAYS_SEEN]);
      if (when instanceof Date) {
        return dates.includes(localDateString(when)) ? `${dayAndTime(when)} ${body}` : [];
      }
      return dates
        .filter((date) => [undefined, (weekdayIndex(date) + 1) % 7].includes(when.weekday))
        .map((date) => `${date} ${clockText(when.hour, when.minute)} ${body}`);
    })
    .filter((line) => line.slice(0, 16) > dayAndTime(now))
    .sort();

const isAt = ({ scheduledFor }: DueDose, date: string, time: string) =>
  scheduledFor.startsWith(`${date}T${time}`);

/** The same, read off the lists day by day. */
const wanted = ({ reminders, medications, done }: Lists, now: Date) => {
  const isDue = ({ startDate, endDate, daysOfWeek }: Reminder | Medication, date: string) =>
    date >= startDate! && date <= (endDate ?? '9999') && daysOfWeek.includes(new Date(date).getUTCDay());
  const isTaken = (medicine: Medication, date: string) =>
    medicine.isActive &&
    medicine.pushEnabled &&
    (medicine.repeatMode === 'once' ? medicine.startDate === date : isDue(medicine, date));
  return [
    ...daysFrom(now, DAYS_SEEN.reminder).flatMap((date) =>
      reminders
        .filter((reminder) => reminder.isEnabled && isDue(reminder, date))
        .map(({ hour, minute, label }) => `${date} ${clockText(hour, minute)} ${label}`),
    ),
    ...daysFrom(now, DAYS_SEEN.medicine).flatMap((date) =>
      medications
        .filter((medicine) => isTaken(medicine, date))
        .flatMap(({ id, name, scheduleTimes }) =>
          scheduleTimes
            .filter((time) => !done.some((dose) => dose.medicationId === id && isAt(dose, date, time)))
            .map((time) => `${date} ${time} ${name}\nOpen Quvera to view details.`),
        ),
    ),
  ]
    .filter((line) => line.slice(0, 16) > dayAndTime(now))
    .sort();
};

/** Fails with the story that led to the fault. */
const live = async (seed: number) => {
  const random = createSeededRandom(seed);
  const { below, happens, pick } = random;
  const story: string[] = [];
  const fail = (fault: string) => {
    throw new Error([`seed ${seed}: ${fault}`, ...story].join('\n'));
  };

  let now = new Date(2026, 5, 1, 9, 30);
  let member: string | null = null;
  /** Whose session ended without a sign-out, and who was there before, until the phone has heard of it. */
  let awaited: string | null = null;
  let former: string | null = null;
  let isLeaving = false;
  let session = 0;
  let lists: Lists = { reminders: [], medications: [], done: [] };
  /** By id, whether the phone has it, and until when; null where it has refused or the app was closed meanwhile. */
  let snoozes = new Map<string, { until: Date; isPlanned: boolean | null }>();
  /** What the sync that runs leaves in place. */
  let kept: Record<string, Set<string>> = {};

  const phone = createPhone(random, (id) => {
    const [owner, group, ...rest] = id.split('/');
    if (owner === member && kept[group!]?.has([group, ...rest].join('/'))) fail(`${id} is away for a while`);
  });
  const rest = { id: 'rest', title: 'Rest over', data: { kind: 'rest-over' } };
  phone.planned.set(rest.id, { ...rest, when: { weekday: 0, hour: 0, minute: 0 } });
  let app = phone.startQueue();

  const endSignOut = () => {
    if (!isLeaving) return;
    isLeaving = false;
    app.signedOut().catch(() => {});
  };
  /** The session waits for it, but not for ever. */
  const leave = async () => {
    const leaving = app;
    await leaving.unregister().catch(() => {});
    if (leaving === app) endSignOut();
  };
  const open = () => {
    app = phone.startQueue();
    // As the session does: who has begun to sign out is out.
    if (isLeaving) void leave();
    else (member ? app.memberReady(member) : app.signedOut()).catch(() => {});
  };

  const dates = () => {
    const startDate = addDays(localDateString(now), below(20) - 12);
    const endDate = happens(0.5) ? null : addDays(startDate, below(50));
    return { startDate, endDate, daysOfWeek: [0, 1, 2, 3, 4, 5, 6].filter(() => happens(0.5)) };
  };
  const newReminder = (id: string): Reminder => ({
    id,
    category: 'water',
    label: `${id} ${below(3)}`,
    hour: pick([0, 9, 18]),
    minute: pick([0, 30]),
    playSound: true,
    isEnabled: happens(0.8),
    ...dates(),
  });
  const newMedicine = (id: string): Medication => ({
    id,
    name: `${id} ${below(3)}`,
    dosage: '',
    form: null,
    notes: null,
    mealTiming: null,
    scheduleTimes: ['07:00', '13:30', '21:15'].filter(() => happens(0.6)),
    repeatMode: pick(['once', 'daily', 'selected']),
    isActive: happens(0.8),
    pushEnabled: happens(0.9),
    soundEnabled: true,
    vibrationEnabled: false,
    detailedPreview: true,
    ...dates(),
  });
  const changed = <T extends { id: string }>(list: T[], names: string[], make: (id: string) => T) =>
    names.flatMap((name) => {
      const id = `${member}-${name}`;
      const known = list.find((each) => each.id === id);
      if (known && happens(0.6)) return known;
      return happens(0.7) ? make(id) : [];
    });
  const doneToday = (medicationId: string, time: string) =>
    ({ medicationId, scheduledFor: `${localDateString(now)}T${time}:00+05:30`, status: 'taken' }) as DueDose;
  const changeLists = () => {
    lists = {
      reminders: changed(lists.reminders, ['water', 'tea'], newReminder),
      medications: changed(lists.medications, ['pills', 'drops'], newMedicine),
      done: lists.medications.flatMap(({ id, scheduleTimes }) =>
        scheduleTimes.filter(() => happens(0.3)).map((time) => doneToday(id, time)),
      ),
    };
  };
  const sync = () => {
    const { reminders, medications, done } = lists;
    const noted = (group: string, alerts: Alert[]) => {
      kept[group] = new Set(alerts.map(({ id }) => id));
      return alerts;
    };
    app.sync('', () => noted('reminder', reminderAlerts(reminders, now))).catch(() => {});
    app.sync('medication', () => noted('medicine', medicineAlerts(medications, now, done))).catch(() => {});
  };

  const snooze = () => {
    const medicine = pick(lists.medications);
    if (!medicine) return;
    const scheduledFor = `${localDateString(now)}T${pick(['07:00', '13:30'])}:00+05:30`;
    const [id, until] = [snoozeId(medicine.id, scheduledFor), new Date(now.getTime() + 600_000)];
    const isSnoozed = happens(0.6);
    const entry: { until: Date; isPlanned: boolean | null } = { until, isPlanned: null };
    snoozes.set(id, entry);
    const asked = isSnoozed ? app.plan(snoozeAlert(medicine, scheduledFor, until)) : app.cancel(id);
    const asking = session;
    const done = () => {
      if (session === asking) entry.isPlanned = isSnoozed;
    };
    asked.then(done, () => {});
    story.push(`${isSnoozed ? 'snooze' : 'take'} ${id}`);
  };
  const pass = () => {
    now = new Date(now.getTime() + pick([5 * 60_000, 3 * 3_600_000, DAY_MS, 5 * DAY_MS]));
    phone.ring(now);
    for (const [id, { until }] of snoozes) if (until <= now) snoozes.delete(id);
  };
  const signIn = () => {
    session += 1;
    member = pick(['asha', 'ravi']);
    endSignOut();
    if (member !== awaited) snoozes = new Map();
    kept = {};
    lists = { reminders: [], medications: [], done: [] };
    changeLists();
    former = awaited;
    const arrived = app.memberReady(member);
    arrived.then(
      () => {
        former = null;
      },
      () => {},
    );
    sync();
  };
  const signOut = () => {
    [member, awaited, former, isLeaving, snoozes] = [null, null, null, true, new Map()];
    void leave();
  };
  const endSession = () => {
    session += 1;
    [member, awaited] = [null, member];
    app.signedOut().catch(() => {});
  };

  open();
  for (let event = 0; event < EVENTS; event += 1) {
    const dice = random.next();
    const act = (name: string, work: () => void) => {
      story.push(`${name} (${member})`);
      work();
    };
    if (dice < 0.75 && !phone.isIdle()) story.push(phone.finishOne(true));
    else if (dice > 0.96) {
      act('close the app', () => {
        phone.closeApp();
        open();
      });
    } else if (!member) act('sign in', signIn);
    else if (dice < 0.85) {
      act('change', () => {
        changeLists();
        sync();
      });
    } else if (dice < 0.9) act('mark', snooze);
    else if (dice < 0.93) act('time passes', pass);
    else if (dice < 0.95) act('sign out', signOut);
    else act('session ends', endSession);
    await settle();
  }

  const finishAll = async () => {
    for (let step = 0; step < 3000 && !phone.isIdle(); step += 1) {
      story.push(phone.finishOne(false));
      await settle();
    }
  };
  await finishAll();
  if (member) sync();
  else {
    phone.closeApp();
    open();
  }
  await settle();
  await finishAll();

  const owners = member ? [member] : [awaited, former];
  if (!phone.planned.delete(rest.id)) fail('the running rest has lost its alert');
  const left = [...phone.planned.values()];
  const foreign = left.find(({ id }) => !owners.some((owner) => id.startsWith(`${owner}/`)));
  if (foreign) fail(`${foreign.id} is left, though ${member ?? 'nobody'} is there`);
  if (!member) return;
  const isSnooze = ({ id }: Planned) => id.startsWith(`${member}/snooze/`);
  const [found, expected] = [
    ringing(
      left.filter((alert) => !isSnooze(alert)),
      now,
    ),
    wanted(lists, now),
  ];
  if (found.join() !== expected.join()) {
    fail(`at ${dayAndTime(now)} the phone has\n${found.join('\n')}\nand not\n${expected.join('\n')}`);
  }
  for (const [id, { isPlanned }] of snoozes) {
    if (isPlanned !== null && phone.planned.has(`${member}/${id}`) !== isPlanned)
      fail(`${id}: ${!isPlanned}`);
  }
};

test(`the phone rings for exactly what the lists ask for after the lives of seeds ${FIRST_SEED} to ${FIRST_SEED + LIVES - 1}`, async () => {
  const faults: string[] = [];
  for (let seed = FIRST_SEED; seed < FIRST_SEED + LIVES && faults.length < 3; seed += 1) {
    await live(seed).catch((fault) => faults.push(fault.message));
  }
  expect(faults.join('\n\n')).toBe('');
}, 120_000);

import type { DueDose, Medication, NewMedication } from '../../src/api/reminders/medications';
import { addMinutes } from '../frame/clock';
import { notify } from '../frame/notify';
import type { Event } from './habits';
import type { Life } from './life';

const ENTERED_AT = 12;

/** Taken daily from the morning after it was entered. */
export type Medicine = Pick<NewMedication, 'name' | 'dosage'> &
  Partial<Pick<NewMedication, 'mealTiming' | 'notes' | 'vibrationEnabled' | 'detailedPreview'>> & {
    /** Without them it is taken once a day, and today's dose has been due for half an hour. */
    times?: string[];
    sinceDaysAgo: number;
    forDays?: number;
    pausedDaysAgo?: number;
  };

const hourOf = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours + minutes / 60;
};

const record = (
  { times, sinceDaysAgo, forDays, pausedDaysAgo, ...entered }: Medicine,
  scheduleTimes: string[],
  { calendar }: Life,
): NewMedication => ({
  form: null,
  scheduleTimes,
  daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
  startDate: calendar.dateOf(sinceDaysAgo - 1),
  endDate: forDays ? calendar.dateOf(sinceDaysAgo - forDays) : null,
  notes: null,
  isActive: true,
  repeatMode: 'daily',
  mealTiming: null,
  pushEnabled: true,
  soundEnabled: true,
  vibrationEnabled: false,
  detailedPreview: false,
  ...entered,
});

const pause = async ({ phone }: Life, name: string) => {
  const { items } = await phone.ask<{ items: Medication[] }>('GET', '/medications');
  const { id } = items.find((medication) => medication.name === name)!;
  await phone.ask('PATCH', `/medications/${id}`, { isActive: false });
};

const takeWhatIsDue = async ({ phone, calendar, random }: Life, name: string, daysAgo: number, now: Date) => {
  const day = `date=${calendar.dateOf(daysAgo)}&tzOffsetMinutes=${calendar.offsetMinutes}`;
  const { items } = await phone.ask<{ items: DueDose[] }>('GET', `/medications/due?${day}`);
  for (const dose of items) {
    if (dose.name !== name || dose.status !== 'pending' || new Date(dose.scheduledFor) > now) continue;
    const status = random.happens(0.96) ? 'taken' : 'skipped';
    await phone.ask('POST', `/medications/${dose.medicationId}/doses`, {
      scheduledFor: dose.scheduledFor,
      status,
    });
  }
};

/** What a member does about a medicine on a day: they take most doses, skip a few and forget others. */
export const careFor = (life: Life, medicine: Medicine, daysAgo: number): Event[] => {
  const { phone, calendar, random } = life;
  const { name, times, sinceDaysAgo, pausedDaysAgo } = medicine;
  const halfAnHourAgo = addMinutes(calendar.now, -30 - calendar.offsetMinutes)
    .toISOString()
    .slice(11, 16);
  const scheduleTimes = times ?? [halfAnHourAgo];
  if (daysAgo === sinceDaysAgo) {
    const act = () => phone.ask('POST', '/medications', record(medicine, scheduleTimes, life));
    return [{ hour: ENTERED_AT, act }];
  }
  if (daysAgo > sinceDaysAgo) return [];

  const remembered = scheduleTimes.filter(() => random.happens(0.95) && (times || daysAgo > 0));
  const events: Event[] = remembered.map((time) => ({
    hour: hourOf(time) + random.between(0.02, 0.3),
    act: (now) => takeWhatIsDue(life, name, daysAgo, now),
  }));
  if (daysAgo === pausedDaysAgo) events.push({ hour: ENTERED_AT, act: () => pause(life, name) });
  return events;
};

/** The day's last dose, in a notice that leads to it. */
export const askAboutDoses = ({ phone, services, calendar }: Life, daysAgo: number): Event => ({
  hour: 6,
  act: async () => {
    const day = `date=${calendar.dateOf(daysAgo)}&tzOffsetMinutes=${calendar.offsetMinutes}`;
    const { items } = await phone.ask<{ items: DueDose[] }>('GET', `/medications/due?${day}`);
    const dose = items.at(-1);
    if (!dose) return;
    const query = new URLSearchParams({ medicationId: dose.medicationId, scheduledFor: dose.scheduledFor });
    notify(services, phone.memberId, {
      kind: 'reminder',
      title: `${items.length} ${items.length === 1 ? 'dose' : 'doses'} today`,
      body: 'Mark each one when you have taken it. Here is the last of the day.',
      deepLink: `medicine/due?${query}`,
    });
  },
});

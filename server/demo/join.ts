import { WEEKDAY_KEYS } from '../../src/lib/dates/weekdays';
import { notify } from '../frame/notify';
import type { Life } from './life';

/** The first minutes of a member: questions, a plan and a reminder. */
export const join = async ({ person, phone, services, calendar }: Life) => {
  const { name, answers, unitPreferences, trainsOnDays, trainsAt, joinedDaysAgo } = person;
  const weekdays = trainsOnDays.map((day) => calendar.weekdayOf(-day)).sort();
  await phone.ask('PUT', '/users/me/onboarding', {
    medicalConditions: ['None'],
    trainingDaysPerWeek: weekdays.length,
    preferredTrainingDays: weekdays.map((day) => WEEKDAY_KEYS[(day + 6) % 7]),
    ...answers,
  });
  if (unitPreferences) await phone.ask('PATCH', '/users/me', { unitPreferences });
  await phone.ask('POST', '/plans/generate');
  if (person.wantsLighterWeeks) {
    await phone.ask('PATCH', '/users/me/workout-settings', { autoDeloadWeek: true });
  }
  await phone.ask('POST', '/reminders', {
    category: 'workout',
    label: 'Time to train',
    hour: Math.floor(trainsAt),
    minute: (trainsAt % 1) * 60,
    daysOfWeek: weekdays,
    playSound: true,
    isEnabled: true,
    startDate: calendar.dateOf(joinedDaysAgo),
    endDate: null,
  });
  notify(services, phone.memberId, {
    kind: 'system',
    title: `Welcome, ${name.split(' ')[0]}`,
    body: 'Your plan is ready. Today always shows what to do next.',
    deepLink: 'train',
  });
};

import type { SeededRandom } from '../../src/lib/seededRandom';
import type { Services } from '../frame/services';
import { goOut } from './activities';
import { keepAppointments } from './appointments';
import { askCoach } from './askCoach';
import { acquire } from './belongings';
import type { Calendar } from './calendar';
import { meetCoaches } from './coaches';
import { drink, type Event, eat, logRecovery, weighIn } from './habits';
import { rememberTwoYears, tellOfHealth } from './healthspan';
import { join } from './join';
import { createLifting } from './lifting';
import { askAboutDoses, careFor } from './medicines';
import { followOwnProgress } from './ownProgress';
import type { Person } from './people';
import type { Phone } from './phone';
import { planMeals } from './plannedMeals';
import { practiseAt } from './practice';
import { writeToSupport } from './support';
import { measureByTape } from './tape';
import { ownOtherDevices, wearWatch } from './watch';
import { doWorkout, train } from './workout';

export type Life = {
  person: Person;
  phone: Phone;
  services: Services;
  calendar: Calendar;
  random: SeededRandom;
  /** Moves the clock that the services were opened with. */
  setTime: (time: Date) => void;
};

const MONDAY = 1;
const EXTRAS_AT = 21.2;
const CHECKS_PLAN_AT = 21.5;
/** What is older has been read. */
const UNREAD_DAYS = 7;
const OTHER_DEVICES_SINCE = 20;

/** Lives through the days since the member joined, up to the present moment and never beyond. */
export const live = async (life: Life) => {
  const { person, phone, services, calendar, random, setTime } = life;
  const { joinedDaysAgo, answers, missedWeeks = [], hardDaysAgo = [], extras = [], medicines = [] } = person;
  const { newGoals } = person;
  const lifting = createLifting({ ...answers, level: answers.trainingLevel ?? 'beginner' }, random);
  const isAway = (daysAgo: number) => missedWeeks.includes(Math.floor((joinedDaysAgo - daysAgo) / 7) + 1);
  const watch = person.watch && wearWatch(life);
  const practise = practiseAt(life);
  /** From the workout of the day before. */
  let isSore = false;

  const changesOn = (daysAgo: number): Event[] => {
    const changes: Event[] = [];
    if (newGoals?.daysAgo === daysAgo) {
      const act = async () => {
        await phone.ask('PATCH', '/users/me/onboarding', { goals: newGoals.goals });
        await phone.ask('POST', '/plans/generate');
      };
      changes.push({ hour: 6, act });
    }
    if (person.watch?.hasOtherDevices && daysAgo === OTHER_DEVICES_SINCE) {
      changes.push({ hour: 20, act: () => ownOtherDevices(life) });
    }
    return changes;
  };

  const eventsOn = async (daysAgo: number) => {
    const isToday = daysAgo === 0;
    const away = isAway(daysAgo);
    const events = changesOn(daysAgo);
    if (isToday || random.happens(away ? 0 : 0.8)) events.push(logRecovery(life, daysAgo, isSore));
    if (!away && (joinedDaysAgo - daysAgo) % 7 === 1) events.push(weighIn(life, daysAgo));
    if (isToday || random.happens(away ? 0.2 : 0.92)) events.push(...(await eat(life)));
    events.push(...drink(life, away ? 0.2 : 0.85));
    events.push(...followOwnProgress(life, daysAgo));
    events.push(...measureByTape(life, daysAgo), ...goOut(life, daysAgo), ...acquire(life, daysAgo));
    events.push(...practise(daysAgo));
    events.push(...medicines.flatMap((medicine) => careFor(life, medicine, daysAgo)));
    if (medicines.length) events.push(askAboutDoses(life, daysAgo));
    events.push(...askCoach(life, daysAgo), ...tellOfHealth(life, daysAgo));
    if (watch) events.push(watch.syncOn(daysAgo));
    events.push(
      ...planMeals(life, daysAgo),
      ...meetCoaches(life, daysAgo),
      ...keepAppointments(life, daysAgo),
      ...writeToSupport(life, daysAgo),
    );
    if (calendar.weekdayOf(daysAgo) === MONDAY && joinedDaysAgo - daysAgo >= 7) {
      // So that past weeks have their notices too.
      events.push({ hour: 9, act: () => phone.ask('GET', '/notifications?limit=1') });
    }
    for (const extra of extras.filter((each) => each.daysAgo === daysAgo)) {
      events.push({ hour: EXTRAS_AT, act: (start) => doWorkout(life, lifting, start, extra) });
    }
    isSore = false;
    if (daysAgo === person.checkedPlanDaysAgo) {
      events.push({ hour: CHECKS_PLAN_AT, act: () => phone.ask('POST', '/recommendations/generate') });
    }
    const isHard = hardDaysAgo.includes(daysAgo);
    // Today's workout is what lies before the member.
    if (!isToday && !away && random.happens(isHard ? 1 : person.attendance)) {
      const act = async (start: Date) => {
        isSore = await train(life, lifting, start, isHard);
        if (isSore) watch?.recordTraining(start, services.clock.now());
      };
      events.push({ hour: person.trainsAt + random.between(0, 0.4), act });
    }
    return events.sort((one, other) => one.hour - other.hour);
  };

  await join(life);
  for (let daysAgo = joinedDaysAgo - 1; daysAgo >= 0; daysAgo -= 1) {
    setTime(calendar.at(daysAgo, 0));
    for (const { hour, act } of await eventsOn(daysAgo)) {
      const start = calendar.at(daysAgo, hour);
      if (start > calendar.now) break;
      setTime(start);
      await act(start);
    }
    if (isAway(daysAgo) && !isAway(daysAgo - 1)) lifting.comeBack();
    if (daysAgo === UNREAD_DAYS) await phone.ask('POST', '/notifications/read-all');
  }
  if (person.hasTwoYears) await rememberTwoYears(life);
};

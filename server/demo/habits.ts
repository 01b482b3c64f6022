import type { FoodEstimate } from '../../src/api/nutrition/foodEstimates';
import type { Macros, MealType } from '../../src/api/nutrition/mealLogs';
import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import { roundToTenths } from '../../src/lib/roundToTenths';
import { addMinutes } from '../frame/clock';
import { eatingDay } from './eating';
import type { Life } from './life';

/** What happens at an hour of a day, from 0 to 24. */
export type Event = { hour: number; act: (start: Date) => unknown };

const WAKES_AT = 6;
const MEALS_AT = { breakfast: 8.4, lunch: 13.2, snack: 17.2, dinner: 20.6 };
const DRINKS_AT = [7.2, 9.5, 11.5, 14.5, 16, 18, 21.8];

/** By somebody who trains and knows the figure at all. */
const BODY_FAT_LOST_PER_WEEK = 0.2;

const HOUR_MS = 3_600_000;

/** For what must be so long ago whenever the demo is made. It is an event of one day, and none of the others. */
export const eventAgo = (
  { calendar }: Pick<Life, 'calendar'>,
  daysAgo: number,
  hoursAgo: number,
  act: Event['act'],
): Event[] => {
  const hour = (calendar.now.getTime() - calendar.at(daysAgo, 0).getTime()) / HOUR_MS - hoursAgo;
  return hour >= 0 && hour < 24 ? [{ hour, act }] : [];
};

/** How the night was and how the body feels after it. */
export const logRecovery = (life: Life, daysAgo: number, isSore: boolean): Event => {
  const { person, phone, calendar, random } = life;
  const sleepHours = roundToTenths(random.between(6.1, 8.1));
  const wokeUp = calendar.at(daysAgo, WAKES_AT);
  const untrained = person.answers.gender === 'female' ? 70 : 66;
  const daysTrained = person.joinedDaysAgo - daysAgo;
  const night = {
    sleepHours,
    sleepStart: addMinutes(wokeUp, -sleepHours * 60 - 15).toISOString(),
    sleepEnd: wokeUp.toISOString(),
    restingHeartRate: Math.round(untrained - daysTrained / 20 + random.between(-2, 2)),
  };
  const entry = {
    date: calendar.dateOf(daysAgo),
    // The rest comes from the watch.
    ...(!person.watch && night),
    soreness: isSore ? random.pick([2, 3, 3, 4]) : random.pick([1, 1, 2]),
    energyLevel: sleepHours < 6.8 ? random.pick([2, 3]) : random.pick([3, 4, 4, 5]),
  };
  return { hour: WAKES_AT + 0.3, act: () => phone.ask('PUT', '/recovery', entry) };
};

export const weighIn = ({ person, phone, random }: Life, daysAgo: number): Event => {
  const weeks = (person.joinedDaysAgo - daysAgo) / 7;
  const { weightKg, bodyFatPercent } = person.answers;
  const { weeklyKg, variesByKg = 0.3 } = person;
  const kg = weightKg + weeks * weeklyKg + random.between(-variesByKg, variesByKg);
  const entry = {
    weightKg: roundToTenths(kg),
    bodyFatPercent: bodyFatPercent && roundToTenths(bodyFatPercent - weeks * BODY_FAT_LOST_PER_WEEK),
  };
  return { hour: WAKES_AT + 0.5, act: () => phone.ask('POST', '/measurements', entry) };
};

/** Some describe a dish and let the server work it out, others give the figures that they know. */
const logDish = async ({ phone, random }: Life, mealType: MealType, dish: Macros & { name: string }) => {
  if (random.happens(0.4)) {
    const request = { mealType, description: dish.name };
    const { id, status } = await phone.ask<FoodEstimate>('POST', '/food-estimates', request);
    if (status === 'estimated') return phone.ask('POST', `/food-estimates/${id}/confirm`);
  }
  return phone.ask('POST', '/meal-logs', { mealType, ...dish });
};

export const eat = async (life: Life): Promise<Event[]> => {
  const { person, phone, random } = life;
  const { calories } = await phone.ask<NutritionTargets>('GET', '/nutrition/targets');
  return eatingDay(person.answers.dietType, calories, random).flatMap(({ mealType, dishes }) => {
    const hour = MEALS_AT[mealType] + random.between(-0.3, 0.5);
    return dishes.map(({ kind, ...dish }, index) => ({
      hour: hour + index / 60,
      act: () => logDish(life, mealType, dish),
    }));
  });
};

export const drink = ({ phone, random }: Life, share: number): Event[] =>
  DRINKS_AT.filter(() => random.happens(share)).map((hour) => ({
    hour: hour + random.between(0, 0.5),
    act: () => phone.ask('POST', '/water-logs', { glasses: random.pick([1, 1, 1, 2]) }),
  }));

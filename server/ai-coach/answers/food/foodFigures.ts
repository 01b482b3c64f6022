import type { Macros } from '../../../../src/api/nutrition/mealLogs';
import { WATER_GOAL_GLASSES, waterTotalText } from '../../../../src/lib/nutrition/water';
import { memberCalendar } from '../../../frame/memberCalendar';
import type { NamedFood } from '../../../nutrition/estimate/foodNames';
import { targetsOf } from '../../../nutrition/targets';
import { formatCount } from '../../../progress/insights/insight';
import { type Asker, unitsOf } from '../../asker';
import { namesIn, parseQuestion } from '../../question';
import { say } from '../../say';
import type { Figure, Quantity } from '../time/quantity';

type Logged = { loggedAt: string };

/** What was logged through each day, put together. */
const addedUp =
  <Log extends Logged>(
    { member }: Asker,
    logs: (from: string, until: string) => Log[],
    pick: (log: Log) => number | null | undefined,
  ) =>
  (first: string, last: string): Figure[] => {
    const { dateAt, startOf, spanOf } = memberCalendar(member());
    const days = new Map<string, number>();
    for (const log of logs(startOf(first), spanOf(last)[1])) {
      const date = dateAt(log.loggedAt);
      days.set(date, (days.get(date) ?? 0) + (pick(log) ?? 0));
    }
    return [...days].flatMap(([date, value]) => (value ? { date, value } : []));
  };

/** What the log keeps of each meal. */
export const LOGGED: Record<keyof Macros, { name: string; unit: string }> = {
  calories: { name: 'Calories', unit: 'kcal' },
  proteinG: { name: 'Protein', unit: 'g' },
  carbsG: { name: 'Carbs', unit: 'g' },
  fatG: { name: 'Fat', unit: 'g' },
};

export const nutrientEaten = (asker: Asker, field: keyof Macros): Quantity => {
  const { db, member, today } = asker;
  const { name, unit } = LOGGED[field];
  const ofIt = field === 'calories' ? '' : ` of ${name.toLowerCase()}`;
  return {
    kind: `${field}_then`,
    name,
    did: 'You logged',
    sort: 'daily',
    each: 'a day',
    isSummed: true,
    goal: targetsOf(db, member().id, today(member()))?.[field],
    isLimited: field === 'calories',
    text: (value) => `${Math.round(value)} ${unit}${ofIt}`,
    between: addedUp(
      asker,
      (from, until) => db.mealLogs.between(member().id, from, until),
      (meal) => meal[field],
    ),
    source: say`Log what you eat under Food.`,
  };
};

/** On which days there was a meal with that food in its name. */
export const mealsWith = (asker: Asker, { food, as = food.name }: NamedFood): Quantity => ({
  kind: 'meals_with',
  name: as,
  did: `With ${as.toLowerCase()}, you logged`,
  sort: 'done',
  one: 'day',
  many: 'days',
  text: (meals) => formatCount(meals, 'meal'),
  between: addedUp(
    asker,
    (from, until) => asker.db.mealLogs.between(asker.member().id, from, until),
    (meal) => Number([as, food.name].some((name) => namesIn(parseQuestion(meal.name, meal.name), name))),
  ),
  source: say`I go by the names of your meals under Food.`,
});

export const waterDrunk = (asker: Asker): Quantity => ({
  kind: 'water_then',
  name: 'Water',
  did: 'You logged',
  sort: 'daily',
  each: 'a day',
  isSummed: true,
  goal: WATER_GOAL_GLASSES,
  text: (glasses) => waterTotalText(glasses, unitsOf(asker).waterUnit),
  between: addedUp(
    asker,
    (from, until) => asker.db.waterLogs.between(asker.member().id, from, until),
    ({ glasses }) => glasses,
  ),
  source: say`Log it on Today.`,
});

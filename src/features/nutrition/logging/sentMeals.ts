import { extractErrorStatus } from '../../../api/http/errors';
import { fetchTodayMealLogs, logMeal, type MealLog, type NewMeal } from '../../../api/mealLogs';
import { fetchNutritionSummary } from '../../../api/nutritionSummary';
import { withinTime } from '../../../auth/withinTime';
import { localDateString } from '../../../lib/localDate';
import { clock } from '../../../platform/clock';

/** What tells a logged meal from others. */
export type SentMeal = Pick<MealLog, 'name' | 'mealType' | 'calories'>;

const EARLIEST_MS = -60_000;
const LATEST_MS = 540_000;
const LONGEST_LOOK_MS = 60_000;

/** Whether a logged meal is the one that was sent at that time. The clocks of phone and server may differ. */
export const isSentMeal = (log: MealLog, meal: SentMeal, attemptedAt: string) => {
  const after = Date.parse(log.loggedAt) - Date.parse(attemptedAt);
  return (
    log.name === meal.name &&
    log.calories === meal.calories &&
    log.mealType === meal.mealType &&
    after >= EARLIEST_MS &&
    after <= LATEST_MS
  );
};

/** Asks the server for a meal whose answer was lost, also on the day before if midnight has passed since. */
export const hasArrived = async (meal: SentMeal, attemptedAt: string) => {
  const day = localDateString(attemptedAt);
  const lists = [
    fetchTodayMealLogs(),
    day === localDateString() ? [] : fetchNutritionSummary(day).then(({ meals = [] }) => meals),
  ];
  const logs = await Promise.all(lists.map((list) => withinTime(LONGEST_LOOK_MS, list).catch(() => [])));
  return logs.flat().some((log) => isSentMeal(log, meal, attemptedAt));
};

/** Since when the server may have a meal though no answer came. */
const unanswered = new Map<string, string>();

/** Logs a meal with one tap. Tapped again after a lost answer, it is logged no second time. */
export const logOnce = async (meal: NewMeal, sent: SentMeal) => {
  const key = JSON.stringify(meal);
  const since = unanswered.get(key);
  // Much later the member means another helping.
  const isRepeat = since !== undefined && clock.now().getTime() - Date.parse(since) <= LATEST_MS;
  if (!(isRepeat && (await hasArrived(sent, since)))) {
    unanswered.set(key, isRepeat ? since : clock.now().toISOString());
    try {
      await logMeal(meal);
    } catch (error) {
      const status = extractErrorStatus(error);
      if (status !== undefined && status < 500) unanswered.delete(key);
      throw error;
    }
  }
  unanswered.delete(key);
};

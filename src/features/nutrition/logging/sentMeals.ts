import { isRefusal } from '../../../api/http/errors';
import { tokenSession } from '../../../api/http/tokens';
import { fetchTodayMealLogs, logMeal, type MealLog, type NewMeal } from '../../../api/nutrition/mealLogs';
import { fetchNutritionSummary } from '../../../api/nutrition/nutritionSummary';
import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';

/** What tells a logged meal from others. */
export type SentMeal = Pick<MealLog, 'name' | 'mealType' | 'calories'>;

const EARLIEST_MS = -60_000;
const LATEST_MS = 540_000;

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

/** Since when this phone knows of a log, by its id: a second helping that was sent later is another one. */
const knownSince = new Map<string, number>();
const remember = ({ id }: Pick<MealLog, 'id'>) => {
  if (!knownSince.has(id)) knownSince.set(id, clock.now().getTime());
};

export const sendMeal = async (meal: NewMeal) => {
  remember(await logMeal(meal));
};

/**
 * Asks the server for a meal whose answer was lost, also on the days before if midnight has passed since. A list that
 * can't be read holds nothing back: whoever finds a meal twice can delete one.
 */
export const hasArrived = async (meal: SentMeal, attempts: readonly string[]) => {
  const today = localDateString();
  const days = new Set(attempts.map((attemptedAt) => localDateString(attemptedAt)));
  days.delete(today);
  const lists = [
    fetchTodayMealLogs(),
    ...[...days].map((day) => fetchNutritionSummary(day).then(({ meals = [] }) => meals)),
  ];
  const logs = await Promise.all(lists.map((list) => list.catch(() => [])));
  const isSent = (log: MealLog) =>
    attempts.some(
      (attemptedAt) =>
        isSentMeal(log, meal, attemptedAt) &&
        (knownSince.get(log.id) ?? Number.POSITIVE_INFINITY) > Date.parse(attemptedAt),
    );
  const found = logs.flat().find(isSent);
  if (found) remember(found);
  return found !== undefined;
};

/** When each meal was sent that the server may have though no answer came. */
const unanswered = new Map<string, string[]>();

const sendOnce = async (key: string, meal: NewMeal, sent: SentMeal) => {
  const now = clock.now();
  const known = unanswered.get(key) ?? [];
  const last = known.at(-1);
  // Much later the member means another helping.
  const attempts = last && now.getTime() - Date.parse(last) <= LATEST_MS ? known : [];
  if (!(attempts.length && (await hasArrived(sent, attempts)))) {
    unanswered.set(key, [...attempts, now.toISOString()]);
    try {
      await sendMeal(meal);
    } catch (error) {
      // It is not there; what was sent before it may be.
      if (isRefusal(error)) unanswered.set(key, attempts);
      throw error;
    }
  }
  unanswered.delete(key);
};

const onTheirWay = new Map<string, Promise<void>>();

/** Logs a meal with one tap. Tapped again before it is there, or after a lost answer, it is logged no second time. */
export const logOnce = (meal: NewMeal, sent: SentMeal): Promise<void> => {
  // Whether from its recipe or from a list, it is the same food; another member on the phone logs it for themselves.
  const key = JSON.stringify([tokenSession(), sent.mealType, sent.name, sent.calories]);
  const sending = onTheirWay.get(key) ?? sendOnce(key, meal, sent).finally(() => onTheirWay.delete(key));
  onTheirWay.set(key, sending);
  return sending;
};

import { isRefusal } from '../../../api/http/errors';
import { tokenSession } from '../../../api/http/tokens';
import { fetchTodayMealLogs, type MealLog } from '../../../api/nutrition/mealLogs';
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

/** A meal on its way, at one time. */
type Attempt = {
  meal: SentMeal;
  sentAt: string;
  /** Sent again, an estimate changes the meal that it has made. */
  estimateId?: string;
};

/** Since when this phone knows of a log, by its id: a second helping that was sent later is another one. */
const knownSince = new Map<string, number>();
const remember = ({ id }: Pick<MealLog, 'id'>) => {
  if (!knownSince.has(id)) knownSince.set(id, clock.now().getTime());
};

/**
 * Asks the server for a meal whose answer was lost, also on the days before if midnight has passed since. A list that
 * can't be read holds nothing back: whoever finds a meal twice can delete one.
 */
export const hasArrived = async (attempts: readonly Attempt[]) => {
  const today = localDateString();
  const days = new Set(attempts.map(({ sentAt }) => localDateString(sentAt)));
  days.delete(today);
  const lists = [
    fetchTodayMealLogs(),
    ...[...days].map((day) => fetchNutritionSummary(day).then(({ meals = [] }) => meals)),
  ];
  const logs = await Promise.all(lists.map((list) => list.catch(() => [])));
  const isSent = (log: MealLog) =>
    attempts.some(
      ({ meal, sentAt }) =>
        isSentMeal(log, meal, sentAt) &&
        (knownSince.get(log.id) ?? Number.POSITIVE_INFINITY) > Date.parse(sentAt),
    );
  const found = logs.flat().find(isSent);
  if (found) remember(found);
  return found !== undefined;
};

/** The same food, whichever way it is logged. 52.5 kcal of a product make 53 when it is added, and 52 when it is typed. */
const isSameFood = (one: SentMeal, other: SentMeal) =>
  one.name === other.name && one.mealType === other.mealType && Math.abs(one.calories - other.calories) <= 1;

/** Another member on the phone logs it for themselves. */
type OfMember = { session: number };
/** The server may have these though no answer came. */
let unanswered: readonly (Attempt & OfMember)[] = [];
let onTheirWay: readonly (OfMember & { meal: SentMeal; arrival: Promise<void> })[] = [];

type Sending = {
  meal: SentMeal;
  send: () => Promise<MealLog>;
  estimateId?: string;
  /** When it was sent before, as far as the phone has kept that. */
  sentBefore?: readonly string[];
};

const sendOnce = async ({ meal, send, estimateId, sentBefore = [] }: Sending) => {
  const session = tokenSession();
  const now = clock.now();
  const isMeant = (attempt: Attempt & OfMember) =>
    attempt.session === session && isSameFood(attempt.meal, meal);
  const known = unanswered.filter(isMeant);
  const last = known.at(-1);
  // Much later the member means another helping.
  const isRecent = last && now.getTime() - Date.parse(last.sentAt) <= LATEST_MS;
  const earlier = [
    ...sentBefore.map((sentAt) => ({ meal, sentAt })),
    ...(isRecent ? known : []).filter((attempt) => !estimateId || attempt.estimateId !== estimateId),
  ];
  if (!(earlier.length && (await hasArrived(earlier)))) {
    const attempt = { session, meal, sentAt: now.toISOString(), estimateId };
    unanswered = [...unanswered.filter((other) => isRecent || !isMeant(other)), attempt];
    try {
      remember(await send());
    } catch (error) {
      // It is not there; what was sent before it may be.
      if (isRefusal(error)) unanswered = unanswered.filter((other) => other !== attempt);
      throw error;
    }
  }
  unanswered = unanswered.filter((attempt) => !isMeant(attempt));
};

/**
 * Every way of logging a meal leads through here. Sent again before it is there, or after a lost answer, it is logged no
 * second time, be it from a list, from its recipe, typed or estimated anew.
 */
export const logOnce = (sending: Sending): Promise<void> => {
  const { meal } = sending;
  const session = tokenSession();
  const same = onTheirWay.find((other) => other.session === session && isSameFood(other.meal, meal));
  if (same) return same.arrival;
  const arrival = sendOnce(sending).finally(() => {
    onTheirWay = onTheirWay.filter((other) => other.arrival !== arrival);
  });
  onTheirWay = [...onTheirWay, { session, meal, arrival }];
  return arrival;
};

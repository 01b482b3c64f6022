import { randomUUID } from 'node:crypto';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { logMeal, type MealLog } from '../../../api/nutrition/mealLogs';
import { hasArrived, isSentMeal, logOnce } from './sentMeals';

afterEach(() => {
  jest.useRealTimers();
  stopFakeServer();
});

const attemptedAt = '2026-05-05T12:00:00.000Z';
const meal = { mealType: 'lunch', name: 'Thali', calories: 650 } as const;

test.each<[string, Partial<MealLog>, boolean]>([
  ['11:59:00', {}, true],
  ['12:09:00', {}, true],
  ['11:58:59', {}, false],
  ['12:09:01', {}, false],
  ['12:00:05', { name: 'thali' }, false],
  ['12:00:05', { calories: 651 }, false],
  ['12:00:05', { mealType: 'dinner' }, false],
])('a meal logged at %s with %j is the one sent at noon: %p', (time, change, isSent) => {
  const log = { ...meal, loggedAt: `2026-05-05T${time}.000Z`, ...change } as MealLog;
  expect(isSentMeal(log, meal, attemptedAt)).toBe(isSent);
});

test('a meal sent just before midnight is found among those of that day', async () => {
  jest.useFakeTimers({ now: new Date(2026, 4, 6, 0, 4) });
  const sentAt = new Date(2026, 4, 5, 23, 58).toISOString();
  startFakeServer(({ line }) => {
    const isThatDay = line.startsWith('GET /nutrition/summary') && line.includes('date=2026-05-05');
    return [200, isThatDay ? { meals: [{ ...meal, loggedAt: sentAt }] } : { items: [] }];
  });
  expect(await hasArrived([{ meal, sentAt }])).toBe(true);
});

test('a second helping whose request got lost is not taken for the first', async () => {
  jest.useFakeTimers({ now: Date.parse(attemptedAt) });
  const logged: MealLog[] = [];
  let isConnected = true;
  startFakeServer(({ line }) => {
    if (!isConnected) return 'no answer';
    if (line.startsWith('GET')) return [200, { items: logged, meals: logged }];
    logged.push({ ...meal, id: randomUUID(), loggedAt: new Date().toISOString() } as MealLog);
    return [200, logged.at(-1)];
  });
  const tap = () => logOnce({ meal, send: () => logMeal(meal) });
  await tap();
  isConnected = false;
  await expect(tap()).rejects.toThrow();
  const inVain = expect(tap()).rejects.toThrow();
  await jest.runAllTimersAsync();
  await inVain;
  isConnected = true;
  await tap();
  expect(logged).toHaveLength(2);
  // What was sent before that may well be the same meal, typed anew after it had failed.
  expect(await hasArrived([{ meal, sentAt: new Date(Date.parse(attemptedAt) - 1000).toISOString() }])).toBe(
    true,
  );
});

test('a food tapped again after a lost answer is logged once; after a refusal, or much later, again', async () => {
  jest.useFakeTimers({ now: Date.parse(attemptedAt) });
  const logged: MealLog[] = [];
  let answer: [number, object] | 'no answer' = 'no answer';
  startFakeServer(({ line }) => {
    if (line.startsWith('GET')) return [200, { items: logged, meals: logged }];
    if (answer === 'no answer' || answer[0] === 200) {
      logged.push({ ...meal, id: randomUUID(), loggedAt: new Date().toISOString() } as MealLog);
    }
    return answer !== 'no answer' && answer[0] === 200 ? [200, logged.at(-1)] : answer;
  });
  const tap = () => logOnce({ meal, send: () => logMeal(meal) });

  await expect(tap()).rejects.toThrow();
  answer = [200, {}];
  await tap();
  expect(logged).toHaveLength(1);
  await Promise.all([tap(), tap()]); // a finger that taps twice
  expect(logged).toHaveLength(2);

  answer = [422, {}];
  await expect(tap()).rejects.toThrow();
  answer = 'no answer';
  await expect(tap()).rejects.toThrow();
  expect(logged).toHaveLength(3);
  jest.setSystemTime(Date.parse(attemptedAt) + 3_600_000);
  answer = [200, {}];
  await tap();
  expect(logged).toHaveLength(4);
});

test('a meal whose answer was lost is there once, whichever way it is logged next', async () => {
  const logged: MealLog[] = [];
  startFakeServer(({ line, body }) => {
    if (line.startsWith('GET')) return [200, { items: logged, meals: logged }];
    logged.push({ ...(body as MealLog), id: randomUUID(), loggedAt: new Date().toISOString() });
    return logged.length === 1 ? 'no answer' : [200, logged.at(-1)];
  });
  const bar = { mealType: 'snack', name: 'Oat bar (Hill)' } as const;
  const log = (calories: number, estimateId?: string) => {
    const food = { ...bar, calories };
    return logOnce({ meal: food, send: () => logMeal(food), estimateId });
  };
  await expect(log(53, 'first')).rejects.toThrow();
  await log(52);
  expect(logged).toHaveLength(1);
  await log(53);
  logged.length = 0;

  await expect(log(53, 'first')).rejects.toThrow();
  await log(53, 'second');
  expect(logged).toHaveLength(1);
  logged.length = 0;

  // Its own estimate may say something new about it.
  await expect(log(53, 'first')).rejects.toThrow();
  await log(53, 'first');
  expect(logged).toHaveLength(2);
});

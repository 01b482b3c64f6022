import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import type { FoodEstimate } from '../../../../api/nutrition/foodEstimates';
import type { Recipe } from '../../../../api/nutrition/recipes';
import { useLogEstimate } from '../../estimate/useLogEstimate';
import { useFoodActions } from './useFoodActions';

const POHA = { name: 'Poha', calories: 320, proteinG: 8, carbsG: 50, fatG: 10 };
const RECIPE = { ...POHA, id: 'poha' } as Recipe;
const ESTIMATE = { id: 'e1', mealType: 'lunch' } as FoodEstimate;

let cache: QueryClient;
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
);
const open = () => renderHook(() => useFoodActions('lunch', []), { wrapper }).result;

beforeEach(() => {
  cache = createTestCache();
});
afterEach(stopFakeServer);

test('a food that is on its way is not sent again, while others are', async () => {
  const answer = later<[number, object]>();
  const sent = startFakeServer(({ line }) => (line.startsWith('POST') ? answer.promise : [200, {}]));
  const food = open();
  for (const name of ['Poha', 'Curd', 'Poha']) act(() => food.current.logFood({ ...POHA, name }));
  answer.give([200, {}]);
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  act(() => food.current.logFood(POHA));
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  const names = sent.filter(({ line }) => line.startsWith('POST')).map(({ body }) => (body as Recipe).name);
  expect(names).toEqual(['Poha', 'Curd', 'Poha']);
});

test('a meal without an answer is the same one wherever it is logged next, until it has one', async () => {
  let isLost = true;
  const sent = startFakeServer(({ line }) => (isLost && line.startsWith('POST') ? 'no answer' : [200, {}]));
  const food = open();
  const estimate = renderHook(() => useLogEstimate(ESTIMATE, () => {}), { wrapper }).result;
  const log = async (tap: () => void) => {
    const earlier = sent.length;
    act(tap);
    await waitFor(() => expect(cache.isMutating()).toBe(0));
    const meal = sent.slice(earlier).find(({ line }) => line.startsWith('POST'));
    return [meal?.line, meal?.headers['idempotency-key'], meal?.body];
  };
  const recipe = await log(() => food.current.logRecipe(RECIPE));
  const curd = await log(() => food.current.logFood({ ...POHA, name: 'Curd' }));
  const estimated = await log(() => estimate.current.log({ ...POHA, name: 'Dal' }, false));
  isLost = false;
  expect(await log(() => food.current.logFood(POHA))).toEqual(recipe);
  expect(await log(() => food.current.logFood({ ...POHA, name: 'Curd' }))).toEqual(curd);
  expect((await log(() => food.current.logFood({ ...POHA, name: 'Dal' })))[0]).toBe(estimated[0]);
  const [, key, body] = await log(() => food.current.logFood(POHA));
  expect(body).toMatchObject({ name: 'Poha', calories: 320 });
  expect(key).not.toBe(recipe[1]);
});

test('what was corrected after a lost answer is sent as it is now', async () => {
  const sent = startFakeServer(({ line }) => (line.startsWith('POST') ? 'no answer' : [200, {}]));
  const estimate = renderHook(() => useLogEstimate(ESTIMATE, () => {}), { wrapper }).result;
  for (const proteinG of [8, 12]) {
    act(() => estimate.current.log({ ...POHA, proteinG }, false));
    await waitFor(() => expect(cache.isMutating()).toBe(0));
  }
  expect(sent.at(-1)?.body).toMatchObject({ proteinG: 12 });
});

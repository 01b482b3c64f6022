import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import type { Recipe } from '../../../../api/nutrition/recipes';
import { useFoodActions } from './useFoodActions';

const POHA = { name: 'Poha', calories: 320, proteinG: 8, carbsG: 50, fatG: 10 };
const RECIPE = { ...POHA, id: 'poha' } as Recipe;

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

test('a recipe without an answer is the same meal when it is tapped again as a recent food', async () => {
  let isLost = true;
  const sent = startFakeServer(() => (isLost ? 'no answer' : [200, {}]));
  const food = open();
  act(() => food.current.logRecipe(RECIPE));
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  isLost = false;
  act(() => food.current.logFood(POHA));
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  act(() => food.current.logFood(POHA));
  await waitFor(() => expect(cache.isMutating()).toBe(0));
  const meals = sent.filter(({ line }) => line.startsWith('POST'));
  const [first, again, another] = meals.map(({ body, headers }) => [headers['idempotency-key'], body]);
  expect(again).toEqual(first);
  expect(another).not.toEqual(first);
});

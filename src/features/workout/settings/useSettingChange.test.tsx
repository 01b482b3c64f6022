import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { type WorkoutSettings, workoutSettingsQuery } from '../../../api/training/workoutSettings';
import { useSettingChange } from './useSettingChange';

const { queryKey } = workoutSettingsQuery();

let stored: Partial<WorkoutSettings>;
let answers: ReturnType<typeof later<'taken' | 'refused'>>[];
let requests: SentRequest[];
let cache: QueryClient;

beforeEach(() => {
  stored = { restTimerSeconds: 60, weightUnit: 'kg' };
  answers = [later(), later(), later()];
  let count = 0;
  requests = startFakeServer(async ({ body }) => {
    const answer = await answers[count++]!.promise;
    if (answer === 'refused') return [500, {}];
    stored = { ...stored, ...(body as Partial<WorkoutSettings>) };
    return [200, stored];
  });
  cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  cache.setQueryData<unknown>(queryKey, stored);
});
afterEach(() => {
  stopFakeServer();
  cache.clear();
});

const shown = () => {
  const settings = cache.getQueryData(queryKey);
  return [settings?.restTimerSeconds, settings?.weightUnit];
};
const open = () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={cache}>{children}</QueryClientProvider>
  );
  return renderHook(() => useSettingChange(jest.fn()), { wrapper }).result;
};
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test('quick changes are sent one after the other, and the end of one leaves the later ones alone', async () => {
  const result = open();
  act(() => result.current({ restTimerSeconds: 90 }));
  act(() => result.current({ weightUnit: 'lb' }));
  act(() => result.current({ restTimerSeconds: 120 }));
  await settle();
  expect([shown(), requests.length]).toEqual([[120, 'lb'], 1]);

  answers[0]!.give('taken');
  await settle();
  expect([shown(), requests.length]).toEqual([[120, 'lb'], 2]);
  answers[1]!.give('refused');
  await settle();
  expect(shown()).toEqual([120, 'kg']);
  answers[2]!.give('refused');
  await settle();
  expect(shown()).toEqual([90, 'kg']);
});

test('a list keeps what another phone has added to it since', async () => {
  stored = { equipment: ['barbell', 'bands'] };
  cache.setQueryData<unknown>(queryKey, { equipment: ['barbell'] });
  for (const answer of answers) answer.give('taken');
  const result = open();
  act(() => result.current({ equipment: ['barbell', 'cables'] }));
  await settle();
  expect(stored.equipment).toEqual(['barbell', 'bands', 'cables']);
});

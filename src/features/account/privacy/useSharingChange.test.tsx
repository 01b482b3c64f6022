import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type SharingFlags, sharingQuery } from '../../../api/account/sharing';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { useSharingChange } from './useSharingChange';

type Verdict = 'taken' | 'refused';

let stored: SharingFlags & { professionalId: string };
let answers: ReturnType<typeof later<Verdict>>[];
let saves: SentRequest[];

beforeEach(() => {
  stored = {
    professionalId: 'ravi',
    steps: true,
    foodLogs: true,
    sleepRecovery: true,
    workouts: true,
    bodyProgress: true,
  };
  answers = [later(), later(), later()];
  saves = [];
  startFakeServer(async (sent) => {
    if (sent.line.startsWith('GET')) return [200, { items: [stored] }];
    const answer = answers[saves.push(sent) - 1]!;
    if ((await answer.promise) === 'refused') return [422, { error: { message: 'Not now.' } }];
    stored = { ...stored, ...(sent.body as Partial<SharingFlags>) };
    return [200, stored];
  });
});
afterEach(stopFakeServer);

const useSwitches = () => {
  const { data } = useQuery(sharingQuery());
  const { change, shown, error } = useSharingChange();
  return { change, error, flags: data && shown(data[0]!) };
};

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

test('quick taps are saved one after the other, and a failed one takes back its own switch alone', async () => {
  const cache = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={cache}>{children}</QueryClientProvider>
  );
  const { result, unmount } = renderHook(useSwitches, { wrapper });
  await settle();
  const flip = (flags: Partial<SharingFlags>) => act(() => result.current.change('ravi', flags));
  const shown = () => {
    const { foodLogs, workouts } = result.current.flags!;
    return [foodLogs, workouts, saves.length];
  };

  flip({ foodLogs: false });
  flip({ workouts: false });
  flip({ foodLogs: true });
  await settle();
  expect(shown()).toEqual([true, false, 1]);
  answers[0]!.give('taken');
  await settle();
  expect(shown()).toEqual([true, false, 2]);
  answers[1]!.give('refused');
  await settle();
  expect(shown()).toEqual([true, true, 3]);
  expect(result.current.error).toBe('Not now.');
  answers[2]!.give('refused');
  await settle();
  expect(shown()).toEqual([false, true, 3]);
  expect(stored).toMatchObject({ foodLogs: false, workouts: true });
  unmount();
  cache.clear();
});

import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { clearPersistedCache, queryClient } from '../../../api/cache/queryClient';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { clearTokens, storeTokens } from '../../../api/http/tokens';
import { openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { useListChanges } from './useListChanges';

const Provider = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

let sent: SentRequest[];
let answers: ReturnType<typeof later<[number, unknown]>>[];
const removeTwo = async () => {
  const { result } = renderHook(() => useListChanges('s1'), { wrapper: Provider });
  act(() => {
    result.current.remove('first');
    result.current.remove('second');
  });
  await waitFor(() => expect(answers).toHaveLength(1));
  return result;
};

beforeEach(async () => {
  await storeTokens('hers', 'hers');
  answers = [];
  sent = startFakeServer(() => {
    const answer = later<[number, unknown]>();
    answers.push(answer);
    return answer.promise;
  });
});
afterEach(async () => {
  stopFakeServer();
  resetDialogs();
  await clearTokens();
  await clearPersistedCache();
});

test('changes are made one after the other, and all are under way until the last has its answer', async () => {
  const list = await removeTwo();
  answers[0]?.give([200, { exercises: [] }]);
  await waitFor(() => expect(answers).toHaveLength(2));
  expect(list.current.isChanging).toBe(true);
  answers[1]?.give([409, { error: { message: 'It is over.' } }]);
  await waitFor(() => expect(list.current.isChanging).toBe(false));
  expect(openDialogs()).toMatchObject([{ message: 'It is over.' }]);
});

test('after a change of member nothing more is sent, and the next one hears of nothing', async () => {
  await removeTwo();
  await clearTokens();
  await clearPersistedCache();
  await storeTokens('of the next member', 'too');
  answers[0]?.give([500, {}]);
  await settle();
  expect(sent.map(({ token }) => token)).toEqual(['hers']);
  expect(openDialogs()).toEqual([]);
});

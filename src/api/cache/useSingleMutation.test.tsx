import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { later } from '../http/fakeServer';
import { useSingleMutation } from './useSingleMutation';

test('a finger that taps twice sends once, and may send again once it is settled', async () => {
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
  const answers = [later<string>(), later<string>()];
  const sent: string[] = [];
  const mutationFn = (food: string) => answers[sent.push(food) - 1]!.promise;
  const { result } = renderHook(() => useSingleMutation({ mutationFn }), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const tap = (food: string) => act(async () => result.current.mutate(food));
  await act(async () => {
    result.current.mutate('idli');
    result.current.mutate('idli');
  });
  await tap('dosa');
  expect(sent).toEqual(['idli']);
  await act(async () => answers[0]!.give('logged'));
  await tap('dosa');
  expect(sent).toEqual(['idli', 'dosa']);
});

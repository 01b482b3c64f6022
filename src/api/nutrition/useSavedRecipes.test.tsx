import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { startFakeServer, stopFakeServer } from '../http/fakeServer';
import { useSavedRecipes } from './useSavedRecipes';

afterEach(stopFakeServer);

test('the heart follows the server, also after a refused change', async () => {
  let saved = ['dal'];
  let refuses = false;
  startFakeServer(({ line, body }) => {
    if (line.startsWith('GET')) return [200, { items: saved.map((id) => ({ id })) }];
    if (refuses) return [500];
    saved = line.startsWith('POST')
      ? [...saved, (body as { recipeId: string }).recipeId]
      : saved.filter((id) => line !== `DELETE /saved-recipes/${id}`);
    return [204];
  });
  const forever = { gcTime: Number.POSITIVE_INFINITY };
  const client = new QueryClient({ defaultOptions: { queries: forever, mutations: forever } });
  const { result } = renderHook(useSavedRecipes, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.isSaved('dal')).toBe(true));

  act(() => result.current.toggle('dal'));
  await waitFor(() => expect(result.current.isSaved('dal')).toBe(false));
  act(() => result.current.toggle('poha'));
  await waitFor(() => expect(result.current.isSaved('poha')).toBe(true));

  refuses = true;
  saved = [];
  act(() => result.current.toggle('poha'));
  await waitFor(() => expect(result.current.isSaved('poha')).toBe(false));
  expect(result.current.toggleError).toBeTruthy();
});

import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useSavedRecipes } from './useSavedRecipes';

const realFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = realFetch;
});

test('the heart follows the server, also after a refused change', async () => {
  let saved = ['dal'];
  let refuses = false;
  globalThis.fetch = async (url, init) => {
    if (init?.method === 'GET') {
      return new Response(JSON.stringify({ items: saved.map((id) => ({ id })) }), { status: 200 });
    }
    if (refuses) return new Response('{}', { status: 500 });
    saved =
      init?.method === 'POST'
        ? [...saved, JSON.parse(String(init.body)).recipeId]
        : saved.filter((id) => !String(url).endsWith(`/saved-recipes/${id}`));
    return new Response('{}', { status: 200 });
  };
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

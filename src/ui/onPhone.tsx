import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ToastProvider } from './dialogs/ToastProvider';

const NO_EDGES = { top: 0, bottom: 0, left: 0, right: 0 };

/** For tests: what each page has around it. */
export const onPhone = (page: ReactNode, cache: QueryClient) => (
  <SafeAreaInsetsContext value={NO_EDGES}>
    <QueryClientProvider client={cache}>
      <ToastProvider>{page}</ToastProvider>
    </QueryClientProvider>
  </SafeAreaInsetsContext>
);

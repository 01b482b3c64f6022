import { QueryClient } from '@tanstack/react-query';

const forever = { gcTime: Number.POSITIVE_INFINITY, retry: false };

/** For tests: asks once, and leaves no timer behind. */
export const createTestCache = () =>
  new QueryClient({ defaultOptions: { queries: forever, mutations: forever } });

import type { UseQueryResult } from '@tanstack/react-query';

/** What a page's "Try again" does that needed several answers. */
export const askAgain = (answers: readonly Pick<UseQueryResult, 'refetch'>[]) => () => {
  for (const { refetch } of answers) void refetch();
};

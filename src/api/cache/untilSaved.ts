import { queryClient } from './queryClient';

/**
 * Resolves when no mutation is under way. What is still on its way when the member signs out, such as a photo, would be refused
 * and lost without a word. The sign-out gives this a few seconds, as each of its steps.
 */
export const untilSaved = () =>
  new Promise<void>((resolve) => {
    const look = () => {
      if (queryClient.isMutating()) return;
      stop();
      resolve();
    };
    const stop = queryClient.getMutationCache().subscribe(look);
    look();
  });

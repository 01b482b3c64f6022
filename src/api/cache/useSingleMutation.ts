import { type MutateOptions, type UseMutationOptions, useMutation } from '@tanstack/react-query';
import { useRef } from 'react';

/**
 * A mutation that runs once at a time. A screen hears a moment after a tap that something is on its way; what comes
 * within that moment, as from a finger that taps twice, must not be sent as well.
 */
export const useSingleMutation = <Data, Variables = void, Context = unknown>(
  options: UseMutationOptions<Data, Error, Variables, Context>,
) => {
  const isRunning = useRef(false);
  const { mutate, ...mutation } = useMutation<Data, Error, Variables, Context>({
    ...options,
    onSettled: async (...answer) => {
      try {
        await options.onSettled?.(...answer);
      } finally {
        isRunning.current = false;
      }
    },
  });
  return {
    ...mutation,
    mutate: (variables: Variables, callbacks?: MutateOptions<Data, Error, Variables, Context>) => {
      if (isRunning.current) return;
      isRunning.current = true;
      mutate(variables, callbacks);
    },
  };
};

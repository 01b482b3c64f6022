import { type QueryKey, type UseQueryOptions, useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { shouldShowError } from '../../api/cache/shouldShowError';
import { ErrorState } from './ErrorState';
import { PageSpinner } from './PageSpinner';

type QueryViewProps<Data, Key extends QueryKey> = {
  query: UseQueryOptions<Data, Error, Data, Key>;
  errorMessage?: string;
  /** What stands there until the first answer. */
  waiting?: ReactNode;
  children: (data: Data) => ReactNode;
};

/**
 * Runs a query and draws its data: a spinner until they are there, and the error if they don't come. The rest of the page stays
 * usable. The query runs in here since a page draws its body a frame after its header, and is told only of changes in what it
 * has read by then.
 */
export function QueryView<Data, Key extends QueryKey>({
  query,
  errorMessage,
  waiting = <PageSpinner />,
  children,
}: QueryViewProps<Data, Key>) {
  const answer = useQuery(query);
  if (shouldShowError(answer))
    return <ErrorState message={errorMessage} error={answer.error} onRetry={answer.refetch} />;
  return answer.data === undefined ? waiting : children(answer.data);
}

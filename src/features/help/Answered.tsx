import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { hasFailed } from '../../api/cache/hasFailed';
import { ErrorState } from '../../ui/screen/ErrorState';
import { PageSpinner } from '../../ui/screen/PageSpinner';

type AnsweredProps<Data> = {
  answer: Pick<UseQueryResult<Data>, 'data' | 'error' | 'refetch'>;
  errorMessage?: string;
  children: (data: Data) => ReactNode;
};

/** One part of a page that waits for the server by itself. The rest of the page stays usable. */
export function Answered<Data>({ answer, errorMessage, children }: AnsweredProps<Data>) {
  if (hasFailed(answer)) return <ErrorState message={errorMessage} onRetry={answer.refetch} />;
  return answer.data ? children(answer.data) : <PageSpinner />;
}

import type { ReactNode } from 'react';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { type AnswersToEdit, useAnswersToEdit } from './useAnswersToEdit';

type AnswersFormProps = {
  /** Said where the answers couldn't be read. */
  loadError: string;
  /** The form, once there is something to begin with. */
  children: (answers: AnswersToEdit) => ReactNode;
};

export function AnswersForm({ loadError, children }: AnswersFormProps) {
  const { answers, isLoading, isError, refetch } = useAnswersToEdit();
  return (
    <>
      {isLoading && <PageSpinner belowHeader />}
      {isError && <ErrorState message={loadError} onRetry={refetch} />}
      {answers && children(answers)}
    </>
  );
}

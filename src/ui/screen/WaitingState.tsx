import { ErrorState, type ErrorStateProps } from './ErrorState';
import { PageSpinner } from './PageSpinner';

type WaitingStateProps = Pick<ErrorStateProps, 'onRetry'> & { failed: boolean };

/** Stands where a page's data would for as long as there are none: they are on their way, or the request has failed. */
export const WaitingState = ({ failed, onRetry }: WaitingStateProps) =>
  failed ? <ErrorState onRetry={onRetry} /> : <PageSpinner belowHeader />;

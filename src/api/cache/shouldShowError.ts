import type { UseQueryResult } from '@tanstack/react-query';
import { isOfflineError } from '../http/errors';

/**
 * Whether a page shows the error of a query in place of its data. What was seen before stands as long as only the network is
 * missing: it is what the member opened the app for.
 */
export const shouldShowError = ({ data, error }: Pick<UseQueryResult, 'data' | 'error'>): boolean =>
  error !== null && (data === undefined || !isOfflineError(error));

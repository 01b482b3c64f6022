import type { UseQueryResult } from '@tanstack/react-query';
import { isOfflineError } from '../http/errors';

/**
 * Whether a page has to give way to its error. What was seen before stands as long as only the network is missing: it
 * is what the member opened the app for.
 */
export const hasFailed = ({ data, error }: Pick<UseQueryResult, 'data' | 'error'>): boolean =>
  error !== null && (data === undefined || !isOfflineError(error));

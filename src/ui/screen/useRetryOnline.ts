import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { refetchFailed } from '../../api/cache/refetchFailed';
import { useOffline } from './useOffline';

/** What was asked for without a network has failed. Nobody should have to ask again for what is there by now. */
export const useRetryOnline = () => {
  const cache = useQueryClient();
  const offline = useOffline();
  useEffect(() => {
    if (!offline) refetchFailed(cache);
  }, [cache, offline]);
};

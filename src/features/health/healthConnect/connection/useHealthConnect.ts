import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { appState } from '../../../../platform/appState';
import { getGrantedHealthConnectRecords, getHealthConnectStatus } from '../access';
import { syncHealthConnect } from '../syncHealthConnect';
import { connectHealthConnect, disconnectHealthConnect } from './connectionActions';
import { HC_GRANTED_KEY, HC_KEY, HC_STATUS_KEY, refreshAfterHealthSync } from './refreshAfterHealthSync';

const STATUS_FRESH_MS = 60_000;

/** An action ends when the screens show what it has changed: after a failure too, and with its own screen closed. */
const useAction = <Result>(action: (cache: QueryClient) => Promise<Result>) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => {
      try {
        return await action(cache);
      } finally {
        await refreshAfterHealthSync(cache);
      }
    },
  });
};

/** The connection between the phone's health data and the signed-in member. */
export const useHealthConnect = () => {
  const cache = useQueryClient();
  const { data: status, isPending: isCheckingStatus } = useQuery({
    queryKey: HC_STATUS_KEY,
    queryFn: getHealthConnectStatus,
    staleTime: STATUS_FRESH_MS,
  });
  const isAvailable = status === 'available';
  const { data: granted = [], isPending: isCheckingGranted } = useQuery({
    queryKey: HC_GRANTED_KEY,
    queryFn: getGrantedHealthConnectRecords,
    enabled: isAvailable,
  });

  // The member may come back from Health Connect's own settings.
  useEffect(
    () =>
      appState.subscribe((phase) => {
        if (phase === 'active') void cache.invalidateQueries({ queryKey: HC_KEY });
      }),
    [cache],
  );

  return {
    status,
    granted,
    connected: isAvailable && granted.length > 0,
    checking: isCheckingStatus || (isAvailable && isCheckingGranted),
    connect: useAction(connectHealthConnect),
    disconnect: useAction(disconnectHealthConnect),
    sync: useAction(() => syncHealthConnect()),
  };
};

import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { getGrantedHealthConnectRecords, getHealthConnectStatus } from '../access';
import { syncHealthConnect } from '../syncHealthConnect';
import { connectHealthConnect, disconnectHealthConnect } from './connectionActions';
import { HC_GRANTED_KEY, HC_STATUS_KEY, refreshAfterHealthSync } from './refreshAfterHealthSync';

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

/**
 * The connection between the phone's health data and the signed-in member, who may come back from Health Connect's own
 * settings at any moment.
 */
export const useHealthConnect = () => {
  const { data: status, isPending: isCheckingStatus } = useQuery({
    queryKey: HC_STATUS_KEY,
    queryFn: getHealthConnectStatus,
    staleTime: 0,
  });
  const isAvailable = status === 'available';
  const { data: granted = [], isPending: isCheckingGranted } = useQuery({
    queryKey: HC_GRANTED_KEY,
    queryFn: getGrantedHealthConnectRecords,
    enabled: isAvailable,
    staleTime: 0,
  });

  const connect = useAction(connectHealthConnect);
  return {
    status,
    granted,
    connected: isAvailable && granted.length > 0,
    /** Nothing was allowed just now. After the second time the phone asks no more: only Health Connect's settings help. */
    refused: connect.data?.allowed.length === 0,
    checking: isCheckingStatus || (isAvailable && isCheckingGranted),
    connect,
    disconnect: useAction(disconnectHealthConnect),
    sync: useAction(() => syncHealthConnect()),
  };
};

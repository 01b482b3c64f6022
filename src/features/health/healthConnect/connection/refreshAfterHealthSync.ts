import type { QueryClient } from '@tanstack/react-query';
import { DEVICE_WORKOUTS_KEY } from '../../../../api/health/deviceSync';
import { DEVICES_KEY } from '../../../../api/health/devices';
import { healthConnectionsQuery } from '../../../../api/health/healthConnections';
import { RECOVERY_KEY, readinessQuery } from '../../../../api/health/recovery';
import { FOLLOWING_WEIGHT } from '../../../../api/progress/followingWeight';

export const HC_STATUS_KEY = ['health-connect', 'status'] as const;
export const HC_GRANTED_KEY = ['health-connect', 'granted'] as const;

/** Everything that new readings, or a device that came or went, can change anywhere in the app. */
export const refreshAfterHealthSync = (cache: QueryClient) =>
  Promise.all(
    [
      DEVICES_KEY,
      healthConnectionsQuery().queryKey,
      RECOVERY_KEY,
      readinessQuery().queryKey,
      HC_GRANTED_KEY,
      DEVICE_WORKOUTS_KEY,
      ...FOLLOWING_WEIGHT,
    ].map((queryKey) => cache.invalidateQueries({ queryKey })),
  );

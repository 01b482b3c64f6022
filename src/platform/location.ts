import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getProviderStatusAsync,
  LocationAccuracy,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';
import { positionOf } from './positionOf';
import { LEAST_INTERVAL_MS, thinned } from './thinned';

export type Position = {
  lat: number;
  lon: number;
  /** When it was taken, in epoch milliseconds. */
  t: number;
  /** Radius in metres. */
  accuracy?: number;
  /** Metres above the sea. */
  altitude?: number;
};

/** "approximate" is off by kilometres. */
type LocationAccess = 'precise' | 'approximate' | 'none';

export type Location = {
  /** How well the app may know where the phone is while it is open. Asks where that isn't settled. */
  allow(): Promise<LocationAccess>;
  /** Tells each new position until the answer is called, and apart from them those of somebody who stands still. */
  watch(listener: (position: Position) => void, onStill: (position: Position) => void): Promise<() => void>;
  /** Where the phone is now, to about a street. */
  current(): Promise<Position>;
};

const accessOf = ({ granted, android }: LocationPermissionResponse): LocationAccess => {
  if (!granted) return 'none';
  return android?.accuracy === 'fine' ? 'precise' : 'approximate';
};

export const location: Location = {
  async allow() {
    const access = accessOf(await getForegroundPermissionsAsync());
    if (access === 'precise') return access;
    await requestForegroundPermissionsAsync();
    return accessOf(await getForegroundPermissionsAsync());
  },
  async watch(listener, onStill) {
    const options = {
      accuracy: LocationAccuracy.BestForNavigation,
      // The phone would be silent at every red light, as if it had lost its signal.
      distanceInterval: 0,
      timeInterval: LEAST_INTERVAL_MS,
      // GPS is enough. Else the phone asks at each start to guess places from networks nearby, too, and a no ends it all.
      mayShowUserSettingsDialog: !(await getProviderStatusAsync()).gpsAvailable,
    };
    const hear = thinned(listener, onStill, 0);
    const subscription = await watchPositionAsync(options, (update) => hear(positionOf(update)));
    return () => subscription.remove();
  },
  current: async () => positionOf(await getCurrentPositionAsync({ accuracy: LocationAccuracy.Balanced })),
};

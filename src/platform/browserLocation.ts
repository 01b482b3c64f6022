import type { Location, Position } from './location';
import { positionOf } from './positionOf';
import { thinned } from './thinned';

const askOnce = (options: PositionOptions) =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition((position) => resolve(positionOf(position)), reject, options);
  });

export const browserLocation: Location = {
  async allow() {
    // There is no question of its own for the permission: the first request for a position asks it.
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    if (state !== 'prompt') return state === 'granted' ? 'precise' : 'none';
    return askOnce({ timeout: 0, maximumAge: Number.POSITIVE_INFINITY }).then(
      () => 'precise',
      ({ code }: GeolocationPositionError) =>
        code === GeolocationPositionError.PERMISSION_DENIED ? 'none' : 'precise',
    );
  },
  async watch(listener, onStill) {
    const hear = thinned(listener, onStill);
    const id = navigator.geolocation.watchPosition(
      (position) => hear(positionOf(position)),
      // Without a signal there is nothing to tell, as on a phone.
      () => {},
      { enableHighAccuracy: true, maximumAge: 0 },
    );
    return () => navigator.geolocation.clearWatch(id);
  },
  current: () => askOnce({ maximumAge: 0, timeout: 20_000 }),
};

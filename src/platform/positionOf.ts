import type { Position } from './location';

type Reading = {
  timestamp: number;
  coords: { latitude: number; longitude: number; accuracy: number | null; altitude: number | null };
};

/** What a phone or a browser tells of a place. */
export const positionOf = ({ timestamp, coords }: Reading): Position => ({
  lat: coords.latitude,
  lon: coords.longitude,
  t: timestamp,
  accuracy: coords.accuracy ?? undefined,
  // Android says 0 where it knows none, which would make a mountain of every such position.
  altitude: coords.altitude || undefined,
});

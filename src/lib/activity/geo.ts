type Place = { lat: number; lon: number };

export const EARTH_RADIUS_M = 6_371_008.8;

export const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres over the ground between two places in degrees, by the shortest way. */
export const haversineM = (a: Place, b: Place): number => {
  const north = Math.sin(toRadians(b.lat - a.lat) / 2);
  const east = Math.sin(toRadians(b.lon - a.lon) / 2);
  const h = north ** 2 + Math.cos(toRadians(a.lat)) * Math.cos(toRadians(b.lat)) * east ** 2;
  return 2 * EARTH_RADIUS_M * Math.asin(Math.min(1, Math.sqrt(h)));
};

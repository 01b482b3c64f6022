/** In degrees. */
export type RoutePoint = readonly [lat: number, lon: number];

/** Five decimals of a degree are about a metre. */
const PRECISION = 100_000;

const encodeValue = (value: number) => {
  let rest = value < 0 ? ~(value << 1) : value << 1;
  let text = '';
  while (rest >= 32) {
    text += String.fromCharCode((32 | (rest & 31)) + 63);
    rest >>= 5;
  }
  return text + String.fromCharCode(rest + 63);
};

/** A route as text, in the published Encoded Polyline Algorithm Format. */
export const encodePolyline = (route: readonly RoutePoint[]): string => {
  let before = [0, 0];
  const pieces = route.map(([lat, lon]) => {
    // Differences of rounded values: rounding errors don't add up along the route.
    const here = [Math.round(lat * PRECISION), Math.round(lon * PRECISION)];
    const piece = encodeValue(here[0]! - before[0]!) + encodeValue(here[1]! - before[1]!);
    before = here;
    return piece;
  });
  return pieces.join('');
};

/** A damaged text gives the points before the damage. */
export const decodePolyline = (text: string): RoutePoint[] => {
  let index = 0;
  const next = (): number | null => {
    let value = 0;
    for (let shift = 0; index < text.length; shift += 5) {
      const chunk = text.charCodeAt(index) - 63;
      index += 1;
      value |= (chunk & 31) << shift;
      if (chunk < 32) return value & 1 ? ~(value >> 1) : value >> 1;
    }
    return null;
  };

  const route: RoutePoint[] = [];
  let lat = 0;
  let lon = 0;
  while (index < text.length) {
    const north = next();
    const east = next();
    if (north === null || east === null) break;
    lat += north;
    lon += east;
    route.push([lat / PRECISION, lon / PRECISION]);
  }
  return route;
};

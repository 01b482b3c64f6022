import { decodePolyline, encodePolyline } from './polyline';

// The example that the format was published with.
const ROUTE = [
  [38.5, -120.2],
  [40.7, -120.95],
  [43.252, -126.453],
] as const;
const TEXT = '_p~iF~ps|U_ulLnnqC_mqNvxq`@';

test('a route becomes text and comes back', () => {
  expect(encodePolyline(ROUTE)).toBe(TEXT);
  expect(decodePolyline(TEXT)).toEqual(ROUTE);
  expect(decodePolyline(encodePolyline([]))).toEqual([]);
});

test.each([
  ['within a longitude', TEXT.slice(0, -1), 2],
  ['after a latitude', TEXT.slice(0, 5), 0],
  ['within the first value', '_', 0],
])('a text that ends %s gives the points before', (_, text, points) =>
  expect(decodePolyline(text)).toEqual(ROUTE.slice(0, points)),
);

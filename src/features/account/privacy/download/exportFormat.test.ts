import { formatReady, formatSize } from './exportFormat';

test.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1024, '1.0 KB'],
  [1536, '1.5 KB'],
  [1_048_575, '1024.0 KB'],
  [1_048_576, '1.0 MB'],
])('%i bytes are written %s', (bytes, text) => expect(formatSize(bytes)).toBe(text));

test('an export says when it was made, where the phone is', () => {
  expect(formatReady('2025-03-05T02:30:00Z')).toMatch(/^Tue 4 Mar, \d{1,2}:30\sPM$/);
});

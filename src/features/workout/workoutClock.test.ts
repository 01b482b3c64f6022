import { elapsedSeconds, formatElapsed, startedClock, toggledClock } from './workoutClock';

const at = (time: string) => Date.parse(`2026-05-04T${time}Z`);

test('the clock counts from the start of the session, without pauses, however long the phone slept', () => {
  const opened = startedClock('2026-05-04T12:00:00Z', at('12:10:00'));
  expect(elapsedSeconds(opened, at('12:40:00.900'))).toBe(40 * 60);
  const paused = toggledClock(opened, at('12:40:00'));
  expect(elapsedSeconds(paused, at('12:45:00'))).toBe(40 * 60);
  expect(elapsedSeconds(toggledClock(paused, at('12:45:00')), at('12:46:00'))).toBe(41 * 60);
});

test('a session that the phone thinks of as still to come starts at nothing', () => {
  expect(elapsedSeconds(startedClock('2026-05-04T12:00:00Z', at('11:58:00')), at('11:58:03'))).toBe(3);
});

test.each([
  [65, '01:05'],
  [3725, '1:02:05'],
])('%i seconds are written %s', (seconds, text) => expect(formatElapsed(seconds)).toBe(text));

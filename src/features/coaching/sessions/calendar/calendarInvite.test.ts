import { buildIcs, icsEscape, icsFold } from './calendarInvite';

const invite = {
  uid: 'b1',
  title: 'Strength, core; more',
  start: '2025-03-05T04:30:00.900Z',
  durationMinutes: 45,
};

test('an invitation is a calendar event in UTC, with a reminder half an hour before', () => {
  const stamp = new Date('2025-03-01T12:00:00.000Z');
  expect(buildIcs({ ...invite, description: 'See you' }, 'quvera.example', stamp)).toBe(
    [
      'BEGIN:VCALENDAR',
      'VERSION:2.0',
      'PRODID:-//QuverA//Coaching//EN',
      'CALSCALE:GREGORIAN',
      'METHOD:PUBLISH',
      'BEGIN:VEVENT',
      'UID:b1@quvera.example',
      'DTSTAMP:20250301T120000Z',
      'DTSTART:20250305T043000Z',
      'DTEND:20250305T051500Z',
      'SUMMARY:Strength\\, core\\; more',
      'DESCRIPTION:See you',
      'BEGIN:VALARM',
      'TRIGGER:-PT30M',
      'ACTION:DISPLAY',
      'DESCRIPTION:Strength\\, core\\; more',
      'END:VALARM',
      'END:VEVENT',
      'END:VCALENDAR',
      '',
    ].join('\r\n'),
  );
  expect(buildIcs({ ...invite, alarmMinutes: 0 }, 'quvera.example')).not.toMatch(/VALARM|DESCRIPTION/);
});

test('what would end a value is escaped, once', () =>
  expect(icsEscape('a,b;c\\d\r\ne')).toBe('a\\,b\\;c\\\\d\\ne'));

test.each([
  [75, [75]],
  [76, [75, 2]],
  [223, [75, 75, 75]],
  [224, [75, 75, 75, 2]],
])('a line of %i letters is folded into %j', (length, lines) => {
  const folded = icsFold('x'.repeat(length)).split('\r\n');
  expect(folded.map((line) => line.length)).toEqual(lines);
});

test('an emoji is never cut in two', () => {
  for (const before of [73, 74, 75]) {
    const line = `${'x'.repeat(before)}💪 ${'y'.repeat(80)}`;
    const folded = icsFold(line);
    expect(Buffer.from(folded).toString()).toBe(folded);
    expect(folded.replaceAll('\r\n ', '')).toBe(line);
  }
});

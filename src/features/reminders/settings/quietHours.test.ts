import { quietHoursText, readQuietHours } from './quietHours';

test.each([
  ['22:00', '07:00', '10 PM - 7 AM'],
  [' 00:30 ', '12:00', '12:30 AM - 12 PM'],
  ['२२:००', '০৭:০০', '10 PM - 7 AM'],
  ['', ' ', 'Off'],
  ['22:00', '', 'ui.more.notificationSettings.quietBothError'],
  ['7:00', '08:00', 'ui.more.notificationSettings.quietFormatError'],
  ['24:00', '07:00', 'ui.more.notificationSettings.quietFormatError'],
])('from "%s" until "%s": %s', (from, until, shown) => {
  const read = readQuietHours(from, until);
  expect('error' in read ? read.error : quietHoursText(read)).toBe(shown);
});

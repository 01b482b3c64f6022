import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { resetClock, setNow } from '../../../platform/clock.fake';
import type { DateRange } from './dateRange';
import { ReminderDateRange } from './ReminderDateRange';

let reported: DateRange;

const Form = ({ start, end }: { start: string; end: string | null }) => {
  const [range, setRange] = useState<DateRange>({ startDate: start, endDate: end, error: null });
  return (
    <ReminderDateRange
      {...range}
      onChange={(next) => {
        reported = next;
        setRange(next);
      }}
    />
  );
};
const open = (start: string, end: string | null = null) => render(<Form start={start} end={end} />);
const choose = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Number of days'), text);
/** One day on or back, on the wheel that the row opens. */
const turn = (row: RegExp, direction: 'increment' | 'decrement') => {
  fireEvent.press(screen.getByRole('button', { name: row }));
  fireEvent(screen.getByRole('slider', { name: /^Day/ }), 'accessibilityAction', {
    nativeEvent: { actionName: direction },
  });
  fireEvent.press(screen.getByRole('button', { name: row }));
};

beforeEach(() => setNow(new Date(2026, 2, 5, 9)));
afterEach(resetClock);

test('an end is proposed a week on, as a date or a number of days', () => {
  open('2026-03-05');
  choose('End date');
  expect(reported).toEqual({ startDate: '2026-03-05', endDate: '2026-03-11', error: null });
  expect(screen.getByText('7 days, start and end days included.')).toBeOnTheScreen();
  choose('No end');
  expect(reported.endDate).toBeNull();
  choose('Days');
  expect(reported.endDate).toBe('2026-03-11');
  expect(screen.getByText(/^Counting today as day 1, .* Wednesday 11 Mar 2026\.$/)).toBeOnTheScreen();
});

test.each([
  ['1', '2026-03-05'],
  ['365', '2027-03-04'],
  ['12a', '2026-03-16'],
  ['0', null],
  ['366', null],
  ['', null],
])('"%s" days end on %s', (text, endDate) => {
  open('2026-03-05');
  choose('Days');
  type(text);
  const error = endDate ? null : 'Enter 1 to 365 days';
  expect(reported).toEqual({ startDate: '2026-03-05', endDate, error });
  expect(screen.queryByText('Enter 1 to 365 days.') === null).toBe(error === null);
  // Back from elsewhere, the field has a count that can be saved.
  choose('No end');
  choose('Days');
  expect(reported.error).toBeNull();
});

test('a start takes along an end that it passes; an end before the start is refused', () => {
  open('2026-03-05', '2026-03-05');
  turn(/^Starts/, 'increment');
  expect(reported).toEqual({ startDate: '2026-03-06', endDate: '2026-03-06', error: null });
  turn(/^Ends/, 'decrement');
  const error = "The end date can't be before the start date";
  expect(reported).toEqual({ startDate: '2026-03-06', endDate: '2026-03-05', error });
  expect(screen.getByText(`${error}.`)).toBeOnTheScreen();
});

test('a range that is over says that nothing will ring', () => {
  open('2026-02-01', '2026-03-04');
  expect(screen.getByText(/won't go off/)).toBeOnTheScreen();
  choose('No end');
  expect(screen.queryByText(/won't go off/)).toBeNull();
});

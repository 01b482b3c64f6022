import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Stepper } from './Stepper';

function Minutes() {
  const [minute, setMinute] = useState(0);
  return <Stepper label="Minute" unit="" value={minute} max={59} onChange={setMinute} />;
}

afterEach(() => jest.useRealTimers());

test('goes on while it is held, and stops with the finger', () => {
  jest.useFakeTimers();
  render(<Minutes />);
  const more = screen.getByRole('button', { name: 'Increase Minute' });
  fireEvent(more, 'longPress');
  screen.getByText('1');
  act(() => jest.advanceTimersByTime(400));
  for (let minute = 3; minute <= 45; minute += 1) act(() => jest.advanceTimersByTime(80));
  fireEvent(more, 'pressOut');
  act(() => jest.advanceTimersByTime(1000));
  // What a phone reads of `aria-live`.
  expect(screen.getByText('45')).toHaveProp('accessibilityLiveRegion', 'polite');
});

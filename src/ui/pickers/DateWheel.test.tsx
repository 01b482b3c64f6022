import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DateWheel } from './DateWheel';

const finger = (pageY: number, pageX = 0) => ({
  nativeEvent: { touches: [{ identifier: 1, pageX, pageY }] },
});

const drag = (column: string, ...places: number[]) => {
  const wheel = screen.getByLabelText(column);
  fireEvent(wheel, 'startShouldSetResponderCapture', finger(0));
  fireEvent(wheel, 'responderGrant', finger(0));
  for (const place of places) fireEvent(wheel, 'responderMove', finger(place));
  fireEvent(wheel, 'responderRelease', { nativeEvent: { touches: [] } });
};

function Picker({ latest = '9999-12-31', onChange }: { latest?: string; onChange: (date: string) => void }) {
  const [date, setDate] = useState('2024-01-31');
  const accept = (next: string) => {
    onChange(next);
    setDate(next > latest ? latest : next);
  };
  return <DateWheel value={date} onChange={accept} />;
}

test('steps reported at once each start from the one before, counted from where the finger came down', () => {
  const onChange = jest.fn();
  render(<Picker onChange={onChange} />);

  drag('Day: 31', 25);
  expect(onChange).not.toHaveBeenCalled();

  drag('Day: 31', 60, 77, 78);
  expect(onChange.mock.calls).toEqual([['2024-01-30'], ['2024-01-29'], ['2024-01-28']]);
  expect(screen.getByLabelText('Day: 28')).toBeTruthy();

  drag('Month: Jan', -26);
  expect(screen.getByLabelText('Month: Feb')).toBeTruthy();
});

test('after a step that the caller turned down, the next one starts from the date that is shown', () => {
  const onChange = jest.fn();
  render(<Picker latest="2024-01-31" onChange={onChange} />);

  fireEvent.press(screen.getByLabelText('Next Year'));
  fireEvent.press(screen.getByLabelText('Next Year'));
  fireEvent(screen.getByLabelText('Month: Jan'), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });

  expect(onChange.mock.calls).toEqual([['2025-01-31'], ['2025-01-31'], ['2023-12-31']]);
});

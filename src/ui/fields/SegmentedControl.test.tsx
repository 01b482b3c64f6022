import { fireEvent, render, screen } from '@testing-library/react-native';
import { SegmentedControl } from './SegmentedControl';

const options = [
  { value: 'day', label: 'Day' },
  { value: 'week', label: 'Week' },
  { value: 'month', label: 'Month', disabled: true },
];

test.each([
  { disabled: false, reported: [['day'], ['week']] },
  { disabled: true, reported: [] },
])(
  'reports presses on segments that can be chosen, the selected one too ($disabled)',
  ({ disabled, reported }) => {
    const onChange = jest.fn();
    render(<SegmentedControl options={options} value="day" onChange={onChange} disabled={disabled} />);
    expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('Day');
    for (const tab of screen.getAllByRole('tab')) fireEvent.press(tab);
    expect(onChange.mock.calls).toEqual(reported);
  },
);

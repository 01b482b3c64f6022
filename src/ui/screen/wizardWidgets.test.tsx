import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { CheckboxField } from '../fields/CheckboxField';
import { LevelCard } from '../fields/LevelCard';
import { OptionRow } from '../fields/OptionRow';
import { Text } from '../text/Text';
import { StepProgressBar } from './StepProgressBar';

test.each([
  [{}, 'Step 3 of 8', '37.5%'],
  [{ caption: 'Nearly there', progress: 0.9 }, 'Nearly there', '90%'],
  [{ progress: 1.4 }, 'Step 3 of 8', '100%'],
  [{ progress: -1 }, 'Step 3 of 8', '0%'],
])('a progress bar with %j', (props, caption, width) => {
  render(<StepProgressBar step={3} total={8} {...props} />);
  screen.getByText(caption, { includeHiddenElements: true });
  const track = screen.getByRole('progressbar', { name: caption, value: { min: 0, max: 8, now: 3 } });
  const fill = track.props.children;
  expect(StyleSheet.flatten(fill.props.style)).toMatchObject({ width });
});

test('answers say what they are and report a press; what they show is up to the page', () => {
  const onChange = jest.fn();
  const onPress = jest.fn();
  render(
    <>
      <CheckboxField checked onChange={onChange} label="I agree">
        <Text>I agree to everything.</Text>
      </CheckboxField>
      <LevelCard title="Athlete" tag="Every day" description="You compete" selected onPress={onPress} />
      <OptionRow title="Vegan" subtitle="No milk" selected={false} trailing="radio" onPress={onPress} />
      <OptionRow title="Asthma" selected accessibilityRole="checkbox" onPress={onPress} />
    </>,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree', checked: true }));
  expect(onChange).toHaveBeenCalledWith(false);
  screen.getByRole('checkbox', { name: 'I agree', checked: true });

  fireEvent.press(screen.getByRole('radio', { name: 'Athlete, Every day, You compete', checked: true }));
  fireEvent.press(screen.getByRole('radio', { name: 'Vegan, No milk', checked: false }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Asthma', checked: true }));
  expect(onPress).toHaveBeenCalledTimes(3);
});

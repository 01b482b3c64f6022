import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, type ViewProps } from 'react-native';
import { ActionRow } from './bold/ActionRow';
import { GroupCard } from './bold/GroupCard';
import { ToggleRow as PartToggleRow } from './bold/ToggleRow';
import { ValueRow } from './bold/ValueRow';
import { SettingRow } from './plain/SettingRow';
import { ToggleRow } from './plain/ToggleRow';
import { UnitToggle } from './plain/UnitToggle';

test.each([
  ['only the switch of a settings row', ToggleRow, 0],
  ['the whole row of a settings part', PartToggleRow, 1],
])('%s flips', (_, Row, flipsByTitle) => {
  const onFlip = jest.fn();
  const draw = (disabled: boolean) => <Row title="Sound" value onValueChange={onFlip} disabled={disabled} />;
  render(draw(false));
  fireEvent.press(screen.getByText('Sound'));
  expect(onFlip).toHaveBeenCalledTimes(flipsByTitle);
  fireEvent.press(screen.getByRole('switch', { name: 'Sound', checked: true }));
  expect(onFlip).toHaveBeenLastCalledWith(false);

  onFlip.mockClear();
  screen.rerender(draw(true));
  fireEvent.press(screen.getByText('Sound'));
  fireEvent.press(screen.getByRole('switch', { name: 'Sound', disabled: true }));
  expect(onFlip).not.toHaveBeenCalled();
});

test('a row speaks its value, and a disabled one is no button', () => {
  const onPress = jest.fn();
  render(<SettingRow title="Language" value="English" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Language, English' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  screen.rerender(<SettingRow title="Language" value="English" onPress={onPress} disabled />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('rows that a condition left out leave no line behind', () => {
  render(
    <GroupCard>
      {null}
      {false}
      <ValueRow title="First" />
      <ValueRow title="Second" />
    </GroupCard>,
  );
  const rows: { props: ViewProps }[] = screen.toJSON().children;
  const lines = rows.map(({ props }) => StyleSheet.flatten(props.style));
  expect(lines).toEqual([undefined, expect.objectContaining({ borderTopWidth: 1 })]);
});

test('work under way asks for patience and cannot be started twice', () => {
  const onPress = jest.fn();
  render(<ActionRow label="Download my data" loading onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Download my data', busy: true }));
  expect(onPress).not.toHaveBeenCalled();
  screen.getByText('Please wait...');
  screen.rerender(<ActionRow label="Download my data" onPress={onPress} />);
  screen.getByText('Download my data');
});

test('the chosen unit can be chosen again', () => {
  const onChange = jest.fn();
  const options = [
    { value: 'kg', label: 'kg' },
    { value: 'lb', label: 'pounds' },
  ];
  render(<UnitToggle label="Weight" options={options} value="kg" onChange={onChange} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Weight kg', checked: true }));
  fireEvent.press(screen.getByRole('radio', { name: 'Weight pounds', checked: false }));
  expect(onChange.mock.calls).toEqual([['kg'], ['lb']]);
});

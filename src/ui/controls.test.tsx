import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from './buttons/Button';
import { fakeTap } from './buttons/fakeTap';
import { Chip } from './fields/Chip';
import { MeasureInput } from './fields/MeasureInput';
import { SelectCard } from './fields/SelectCard';
import { TextField } from './fields/TextField';

test('a secure field hides what is typed until it is asked to show it', () => {
  render(<TextField label="Password" secure value="secret12" />);
  const hidden = () => screen.getByLabelText('Password').props.secureTextEntry;
  expect(hidden()).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(hidden()).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(hidden()).toBe(true);
});

test('a field shows its error in place of its help, and keeps telling its owner about focus', () => {
  const onFocus = jest.fn();
  const { rerender } = render(<TextField label="Email" helper="We never share it" onFocus={onFocus} />);
  screen.getByText('We never share it');
  fireEvent(screen.getByLabelText('Email'), 'focus');
  expect(onFocus).toHaveBeenCalledTimes(1);
  rerender(<TextField label="Email" helper="We never share it" error="Already in use" />);
  screen.getByRole('alert', { name: 'Already in use' });
  expect(screen.queryByText('We never share it')).toBeNull();
});

test('a field for several lines that takes no more says so: what was pasted may have been longer', () => {
  const note = (value: string) => <TextField label="Note" multiline maxLength={1000} value={value} />;
  const { rerender } = render(note('n'.repeat(999)));
  expect(screen.queryByText('1,000 / 1,000')).toBeNull();
  rerender(note('n'.repeat(1000)));
  screen.getByText('1,000 / 1,000');
});

test('a large number is selected when it is touched, and not again while it is typed', () => {
  render(<MeasureInput value="70" placeholder="65" suffix="kg" accessibilityLabel="Weight" />);
  const field = screen.getByLabelText('Weight');
  expect(field.props.selectTextOnFocus).toBe(true);
  fireEvent(field, 'focus');
  expect(field.props.selectTextOnFocus).toBe(false);
  fireEvent(field, 'blur');
  expect(field.props.selectTextOnFocus).toBe(true);
});

test('digits of Indian scripts count as numbers, and stay as they are in words', () => {
  const typed = jest.fn();
  render(
    <>
      <TextField label="Weight" inputMode="decimal" onChangeText={typed} />
      <TextField label="Repetitions" keyboardType="number-pad" onChangeText={typed} />
      <TextField label="Note" onChangeText={typed} />
    </>,
  );
  fireEvent.changeText(screen.getByLabelText('Weight'), '६४,५');
  fireEvent.changeText(screen.getByLabelText('Repetitions'), '௧௨');
  fireEvent.changeText(screen.getByLabelText('Note'), '१२ बार');
  expect(typed.mock.calls).toEqual([['64,5'], ['12'], ['१२ बार']]);
});

test.each([
  ['an ordinary button', {}, 1, { disabled: false, busy: false }],
  ['a disabled one', { disabled: true }, 0, { disabled: true, busy: false }],
  ['a loading one', { loading: true }, 0, { disabled: false, busy: true }],
])('%s', (_, props, presses, state) => {
  const onPress = jest.fn();
  render(<Button label="Save" onPress={onPress} {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Save', ...state }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

function Form({ save }: { save: (text: string) => void }) {
  const [text, setText] = useState('68');
  const [isSaving, setIsSaving] = useState(false);
  const send = () => {
    setIsSaving(true);
    save(text);
  };
  return (
    <>
      <TextField label="Weight" value={text} onChangeText={setText} />
      <Button label="Save" loading={isSaving} onPress={send} />
    </>
  );
}

test('what a busy phone hands over in one go is saved once, with the last digit that was typed', async () => {
  const save = jest.fn();
  render(<Form save={save} />);
  // Nothing is drawn before the end.
  act(() => {
    fireEvent.changeText(screen.getByLabelText('Weight'), '68.9');
    for (const timestamp of [1000, 2000]) {
      const { nativeEvent, ...tap } = fakeTap();
      fireEvent.press(screen.getByText('Save'), { ...tap, nativeEvent: { ...nativeEvent, timestamp } });
    }
  });
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save', busy: true })).toBeTruthy());
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(save.mock.calls).toEqual([['68.9']]);
});

test('choices say what they are and whether they are chosen', () => {
  render(
    <>
      <Chip label="Strength" selected onPress={jest.fn()} />
      <SelectCard title="Lose weight" subtitle="Slowly" selected={false} disabled onPress={jest.fn()} />
    </>,
  );
  screen.getByRole('button', { name: 'Strength', selected: true });
  screen.getByRole('radio', { name: 'Lose weight, Slowly', checked: false, disabled: true });
});

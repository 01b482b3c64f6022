import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { HeightCard } from './HeightCard';
import { WeightCard } from './WeightCard';

let stored: number | undefined;

const Kept = ({ card: Card }: { card: (props: CardProps) => React.JSX.Element }) => {
  const [value, setValue] = useState<number>();
  stored = value;
  return <Card value={value} onChange={setValue} />;
};
type CardProps = { value: number | undefined; onChange: (value: number | undefined) => void };
const weight = ({ value, onChange }: CardProps) => <WeightCard valueKg={value} onChange={onChange} />;
const height = ({ value, onChange }: CardProps) => <HeightCard valueCm={value} onChange={onChange} />;

const field = (name: string) => screen.getByLabelText(name);
const shown = (name: string) => field(name).props.value;
const type = (name: string, text: string) => {
  fireEvent(field(name), 'focus');
  fireEvent.changeText(field(name), text);
};
const press = (role: 'tab' | 'button', name: string) => fireEvent.press(screen.getByRole(role, { name }));
const settle = () => act(() => jest.runAllTimers());

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a weight is held as it is typed and brought into the range when the field is left', () => {
  render(<Kept card={weight} />);
  type('Weight in kilograms', '5');
  settle();
  expect([stored, shown('Weight in kilograms')]).toEqual([5, '5']);
  fireEvent(field('Weight in kilograms'), 'blur');
  settle();
  expect([stored, shown('Weight in kilograms')]).toEqual([20, '20']);
});

test('a new unit shows the same weight, also while the field still has the focus', () => {
  render(<Kept card={weight} />);
  type('Weight in kilograms', '70');
  press('tab', 'Weight in LBS');
  expect([stored, shown('Weight in pounds')]).toEqual([70, '154.3']);
  press('tab', 'Weight in KG');
  expect([stored, shown('Weight in kilograms')]).toEqual([70, '70']);
});

test('a step right after leaving the field counts', () => {
  render(<Kept card={weight} />);
  type('Weight in kilograms', '70');
  fireEvent(field('Weight in kilograms'), 'blur');
  press('button', 'Increase Weight');
  settle();
  expect([stored, shown('Weight in kilograms')]).toEqual([70.5, '70.5']);
});

test('going from inches to feet leaves what was typed', () => {
  render(<Kept card={height} />);
  press('tab', 'Height in FT');
  type('Height, inches', '7');
  fireEvent(field('Height, inches'), 'blur');
  type('Height, feet', '5');
  settle();
  expect([stored, shown('Height, feet'), shown('Height, inches')]).toEqual([170.2, '5', '7']);
});

import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { AddFoodSheet } from './AddFoodSheet';

afterEach(stopFakeServer);

const foodCalled = (name: string): [number, object] => [
  200,
  { item: { name, amount: 1, unit: 'tbsp', grams: 14, calories: 126, proteinG: 0, carbsG: 0, fatG: 14 } },
];

test('an estimate that comes after its words were changed is no answer to the new ones', async () => {
  const first = later<[number, object]>();
  const answers = [first.promise, foodCalled('Butter')];
  startFakeServer(() => answers.shift()!);
  const onAdd = jest.fn();
  const sheet = (visible: boolean) => (
    <QueryClientProvider client={cache}>
      <AddFoodSheet visible={visible} onClose={() => {}} onAdd={onAdd} />
    </QueryClientProvider>
  );
  const cache = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
  const { rerender } = render(sheet(true));
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('What did you add?'), text);
  type('1 tbsp ghee');
  fireEvent.press(screen.getByRole('button', { name: 'Estimate nutrition' }));
  type('1 tbsp butter');
  await act(async () => first.give(foodCalled('Ghee')));
  expect(screen.queryByText('Ghee')).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Estimate nutrition' }));
  await screen.findByText('Butter');
  rerender(sheet(false));
  rerender(sheet(true));
  expect(screen.queryByText('Butter')).toBeNull();
  expect(screen.getByLabelText('What did you add?').props.value).toBe('');
  expect(onAdd).not.toHaveBeenCalled();
});

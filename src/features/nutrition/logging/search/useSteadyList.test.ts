import { renderHook } from '@testing-library/react-native';
import { useSteadyList } from './useSteadyList';

test('foods keep their places from the first one that is logged', () => {
  const { result, rerender } = renderHook(
    ({ foods, isLogging }: { foods: string[]; isLogging: boolean }) => useSteadyList(foods, isLogging),
    {
      initialProps: { foods: ['Idli'], isLogging: false },
    },
  );
  rerender({ foods: ['Poha', 'Idli'], isLogging: false });
  rerender({ foods: ['Poha', 'Idli'], isLogging: true });
  rerender({ foods: ['Idli', 'Poha'], isLogging: false });
  expect(result.current).toEqual(['Poha', 'Idli']);
});

import { act, renderHook } from '@testing-library/react-native';
import { usePresentHour, useRedrawEachHour } from './usePresentHour';

afterEach(() => jest.useRealTimers());

test('the new day begins at midnight, not at the next look a minute later', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 23, 58, 50) });
  const { result } = renderHook(() => {
    useRedrawEachHour();
    return usePresentHour().getDate();
  });
  act(() => jest.advanceTimersByTime(69_000));
  expect(result.current).toBe(5);
  act(() => jest.advanceTimersByTime(1_500));
  expect(result.current).toBe(6);
});

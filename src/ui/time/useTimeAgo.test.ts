import { act, renderHook } from '@testing-library/react-native';
import { useTimeAgo } from './useTimeAgo';

test('time passes under a page that stays open', () => {
  jest.useFakeTimers({ now: new Date('2026-05-04T09:00:00Z') });
  const { result } = renderHook(() => useTimeAgo('2026-05-04T09:00:00Z'));
  const texts = [0, 5, 55, 24 * 60].map((minutes) => {
    act(() => jest.advanceTimersByTime(minutes * 60_000));
    return result.current;
  });
  expect(texts).toEqual(['just now', '5 min ago', '1 h ago', 'May 4']);
  jest.useRealTimers();
});

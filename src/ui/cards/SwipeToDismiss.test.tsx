import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ListRow } from './ListRow';
import { SwipeToDismiss } from './SwipeToDismiss';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const dismissByScreenReader = async () => {
  const row = screen.getByRole('button', { name: 'Drink water' });
  expect(row.props.accessibilityActions).toEqual([{ name: 'dismiss', label: 'Dismiss Drink water' }]);
  // A second request while the row is on its way out changes nothing.
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'dismiss' } });
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'dismiss' } });
  await act(() => jest.advanceTimersByTimeAsync(300));
};

test('a screen reader can dismiss a row, and again after that failed', async () => {
  const onDismiss = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(undefined);
  render(
    <SwipeToDismiss dismissLabel="Dismiss Drink water" onDismiss={onDismiss}>
      <ListRow title="Drink water" onPress={() => {}} />
    </SwipeToDismiss>,
  );

  await dismissByScreenReader();
  expect(onDismiss).toHaveBeenCalledTimes(1);

  await dismissByScreenReader();
  expect(onDismiss).toHaveBeenCalledTimes(2);
  expect(screen.queryByRole('button')).toBeNull();
});

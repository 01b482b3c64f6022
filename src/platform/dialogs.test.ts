import { Alert } from 'react-native';

// The fake would take its place.
const { showDialog, wasJustAnswered } = jest.requireActual<typeof import('./dialogs')>('./dialogs.ts');

test('a phone asks again when nobody can have read the question, and tells of an answer for a moment, by any clock', () => {
  jest.useFakeTimers();
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  const press = () => alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  const remove = jest.fn();
  showDialog('Delete it?', undefined, [{ label: 'Delete', style: 'destructive', onPress: remove }]);

  jest.advanceTimersByTime(200);
  press();
  expect(remove).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(2);

  jest.advanceTimersByTime(600);
  jest.setSystemTime(Date.now() - 3_600_000);
  press();
  expect(remove).toHaveBeenCalledTimes(1);
  expect(wasJustAnswered()).toBe(true);
  jest.advanceTimersByTime(600);
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(wasJustAnswered()).toBe(false);
});

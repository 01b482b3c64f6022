import { Alert } from 'react-native';
import { setAppPhase } from './appState.fake';

// The fake would take its place.
const { showDialog, wasJustAnswered } = jest.requireActual<typeof import('./dialogs')>('./dialogs.ts');

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const press = () => alert.mock.lastCall?.[2]?.[0]?.onPress?.();
const pass = (milliseconds: number) => jest.advanceTimersByTime(milliseconds);

beforeEach(() => {
  jest.useFakeTimers();
  alert.mockClear();
});

test('a phone asks again when nobody can have read the question, and tells of an answer for a moment, by any clock', () => {
  const remove = jest.fn();
  showDialog('Delete it?', undefined, [{ label: 'Delete', style: 'destructive', onPress: remove }]);

  pass(200);
  press();
  pass(0);
  expect(remove).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(2);

  pass(600);
  jest.setSystemTime(Date.now() - 3_600_000);
  press();
  expect(remove).toHaveBeenCalledTimes(1);
  expect(wasJustAnswered()).toBe(true);
  pass(600);
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(wasJustAnswered()).toBe(false);
});

test('a phone shows what came while another app was in front, one after the other', () => {
  const tell = (title: string) => showDialog(title, undefined, [{ label: 'OK', style: 'default' }]);
  const shown = () => alert.mock.calls.map(([title]) => title);
  setAppPhase('background');
  tell('Paid, but not booked');
  tell('Photo not saved');
  tell('Photo not saved');
  pass(600);
  expect(shown()).toEqual([]);

  setAppPhase('active');
  pass(600);
  expect(shown()).toEqual(['Paid, but not booked']);
  press();
  pass(600);
  expect(shown()).toEqual(['Paid, but not booked', 'Photo not saved']);
  press();
  pass(600);
  expect(alert).toHaveBeenCalledTimes(2);
});

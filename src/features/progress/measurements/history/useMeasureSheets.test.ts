import { useNavigation } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { useMeasureSheets } from './useMeasureSheets';

jest.mock('@react-navigation/native', () => ({ useNavigation: jest.fn() }));

const listeners = new Set<() => void>();
const leavePage = () => {
  for (const leave of listeners) leave();
};

beforeEach(() => {
  jest.useFakeTimers();
  const addListener = (_: string, listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  jest.mocked(useNavigation).mockReturnValue({ addListener });
});
afterEach(() => jest.useRealTimers());

const openHowTo = () => {
  const { result } = renderHook(useMeasureSheets);
  act(() => result.current.openPart('waist'));
  act(() => result.current.showHowTo('waist'));
  expect(result.current).toMatchObject({ part: null, howTo: null });
  return result;
};

test('one sheet follows the other, and a chip tapped in between calls it off', () => {
  const followed = openHowTo();
  act(() => jest.runAllTimers());
  expect(followed.current.howTo).toEqual({ focus: 'waist' });

  const calledOff = openHowTo();
  act(() => calledOff.current.openPart('hips'));
  act(() => jest.runAllTimers());
  expect(calledOff.current).toMatchObject({ part: 'hips', howTo: null });
});

test('no sheet comes up over another page', () => {
  const left = openHowTo();
  act(leavePage);
  act(() => jest.runAllTimers());
  expect(left.current.howTo).toBeNull();
});

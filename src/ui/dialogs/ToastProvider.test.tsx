import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ToastProvider, useToast } from './ToastProvider';

let toast: ReturnType<typeof useToast>;
const Caller = () => {
  toast = useToast();
  return null;
};

const show = (...message: Parameters<typeof toast.show>) => act(() => toast.show(...message));
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new message replaces the last at once and stays its own full time', () => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 24, left: 0, right: 0 }}>
      <ToastProvider>
        <Caller />
      </ToastProvider>
    </SafeAreaInsetsContext>,
  );
  show('Saved', 'success');
  pass(1000);
  show('Could not save', 'error');
  expect(screen.queryByText('Saved')).toBeNull();

  pass(3100);
  expect(screen.getByRole('alert')).toHaveTextContent('Could not save');
  pass(400);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('outside its provider a message goes nowhere and breaks nothing', () => {
  render(<Caller />);
  show('Saved');
  expect(screen.queryByText('Saved')).toBeNull();
});

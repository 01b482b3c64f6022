import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { setAppPhase } from '../../platform/appState.fake';
import { Text } from '../text/Text';
import { BottomSheet } from './BottomSheet';
import { ToastProvider, useToast } from './ToastProvider';

let toast: ReturnType<typeof useToast>;
const Caller = () => {
  toast = useToast();
  return null;
};

const show = (...message: Parameters<typeof toast.show>) => act(() => toast.show(...message));
const windowOfToast = () => {
  let place = screen.getByRole('alert').parent;
  while (place && !place.props['aria-label']) place = place.parent;
  return place?.props['aria-label'];
};
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new message replaces the last at once and stays its own full time, before the eyes of the member', () => {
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

  act(() => setAppPhase('background'));
  pass(60_000);
  act(() => setAppPhase('active'));
  pass(3100);
  expect(screen.getByRole('alert')).toHaveTextContent('Could not save');
  pass(100);
  pass(300);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a message stands in the sheet in front, and stays for the rest of its time when that closes', () => {
  const sheets = (...open: string[]) => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ToastProvider>
        <Caller />
        {['first', 'second'].map((title) => (
          <BottomSheet key={title} visible={open.includes(title)} title={title} onClose={() => {}}>
            <Text>{title}</Text>
          </BottomSheet>
        ))}
      </ToastProvider>
    </SafeAreaInsetsContext>
  );
  render(sheets('first', 'second'));
  show('Could not save', 'error');
  expect(windowOfToast()).toBe('second');
  pass(1500);
  screen.rerender(sheets('first'));
  expect(windowOfToast()).toBe('first');
  pass(1500);
  screen.rerender(sheets());
  expect(windowOfToast()).toBeUndefined();
  pass(200);
  pass(300);
  expect(screen.queryByRole('alert')).toBeNull();
});

const Stack = createNativeStackNavigator();
const Sheet = () => <BottomSheet visible title="sheet" onClose={() => {}} />;

test('a message stands on the page that a notice has opened over a sheet', () => {
  const navigation = createNavigationContainerRef<{ Sheet: undefined; Notice: undefined }>();
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <ToastProvider>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Sheet" component={Sheet} />
            <Stack.Screen name="Notice" component={Caller} />
          </Stack.Navigator>
        </NavigationContainer>
      </ToastProvider>
    </SafeAreaInsetsContext>,
  );
  act(() => navigation.navigate('Notice'));
  show('Saved');
  expect(windowOfToast()).toBeUndefined();
});

test('outside its provider a message goes nowhere and breaks nothing', () => {
  render(<Caller />);
  show('Saved');
  expect(screen.queryByText('Saved')).toBeNull();
});

import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { RestTimer, type RestTimerProps } from './RestTimer';

const NOON = Date.parse('2026-05-04T12:00:00Z');

let heard: (string | number | null)[];
const show = (props: Partial<RestTimerProps>) => {
  heard = [];
  jest.setSystemTime(NOON);
  const cache = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
  return render(
    <QueryClientProvider client={cache}>
      <RestTimer
        defaultSeconds={90}
        // Seconds from noon until the rest ends.
        onRestChange={(endsAt, ranOut) =>
          heard.push(endsAt === null ? (ranOut ? 'ran out' : null) : (endsAt - NOON) / 1000)
        }
        onDismiss={() => heard.push('dismissed')}
        {...props}
      />
    </QueryClientProvider>,
  );
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const pass = (seconds: number) => {
  for (let second = 0; second < seconds; second += 1) act(() => jest.advanceTimersByTime(1000));
};

beforeEach(() => jest.useFakeTimers({ now: NOON }));
afterEach(() => {
  jest.useRealTimers();
  resetAppState();
});

test('the pill counts down to the end it has told, and tells what becomes of it', () => {
  const { unmount } = show({ layout: 'pill', caption: 'Rest · auto' });
  pass(70);
  expect(screen.getByText('0:20')).toBeOnTheScreen();
  press('15 seconds more rest');
  expect(screen.getByText('0:35')).toBeOnTheScreen();
  pass(34);
  expect(heard).toEqual([90, 105]);
  pass(1);
  expect(screen.getByText('Rest done')).toBeOnTheScreen();
  press('Continue');
  unmount();
  expect(heard).toEqual([90, 105, 'ran out', 'dismissed', null]);
});

test('15 seconds less than there are left end the rest within a second; skipping ends it at once', () => {
  show({ layout: 'pill', defaultSeconds: 10 });
  press('15 seconds less rest');
  expect(screen.getByText('0:00')).toBeOnTheScreen();
  pass(1);
  expect(heard).toEqual([10, null, 'ran out']);

  show({ layout: 'pill' });
  press('Skip rest');
  pass(200);
  expect(heard).toEqual([90, null, 'dismissed']);
});

test('a waiting pill only counts after Start or with more time', () => {
  show({ layout: 'pill', autoStart: false });
  press('15 seconds less rest');
  pass(30);
  expect(heard).toEqual([]);
  press('Start rest');
  expect(heard).toEqual([105]);
});

test('a rest that ended while the phone slept has run out; one that has not is put right', () => {
  show({ layout: 'pill' });
  const wakeAfter = (seconds: number) => {
    jest.setSystemTime(NOON + seconds * 1000);
    act(() => setAppPhase('active'));
  };
  wakeAfter(60);
  expect(screen.getByText('0:30')).toBeOnTheScreen();
  wakeAfter(600);
  expect(heard).toEqual([90, 'ran out']);
});

test('a clock that is put back makes no rest longer', () => {
  show({ layout: 'pill' });
  pass(60);
  jest.setSystemTime(NOON - 600_000);
  // One beat is lost with the change.
  pass(31);
  expect(heard).toEqual([90, -569, 'ran out']);
});

test('the ring takes preset and typed lengths, also while it counts', () => {
  show({ defaultSeconds: undefined });
  expect(screen.getByText('01:00')).toBeOnTheScreen();
  press('120 seconds');
  press('Custom rest');
  fireEvent.changeText(screen.getByLabelText('Custom rest seconds'), '0');
  press('Start');
  fireEvent.changeText(screen.getByLabelText('Custom rest seconds'), '4 5,67');
  press('Start');
  expect(screen.getByText('07:36')).toBeOnTheScreen();
  press('Skip rest');
  expect(screen.getByText('Rest complete!')).toBeOnTheScreen();
  expect(heard).toEqual([60, 120, 456, 'dismissed']);
});

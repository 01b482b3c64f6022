import { type NavigationAction, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { TimelineEvent } from '../api/progress/timeline';
import { createBrowserTrail } from '../navigation/browserTrail';
import { openInTab, openTab } from '../navigation/openInTab';
import { openState, rootNavigation } from '../navigation/rootNavigation';
import { tabAddresses } from '../navigation/tabAddresses';
import type { BrowserHistory } from '../platform/browserHistory';
import { EmptyTabs } from './tabs/emptyTabs';

jest.useFakeTimers();

/** One tab of a browser; it moves between its entries a moment after it was asked to. */
const createBrowser = (address: string) => {
  let entries: { address: string; position: number | null }[] = [{ address, position: null }];
  let shown = 0;
  let listener = { moved: () => {}, escapePressed: () => {} };
  const history: BrowserHistory = {
    address: () => entries[shown]!.address,
    position: () => entries[shown]!.position,
    replace: (position, address) => {
      entries[shown] = { position, address };
    },
    push: (position, address) => {
      entries = [...entries.slice(0, shown + 1), { position, address }];
      shown += 1;
    },
    holds: (steps) => shown + steps >= 0,
    go: (steps) => {
      setTimeout(() => {
        shown += steps;
        listener.moved();
      });
    },
    closeDialog: () => false,
    subscribe: (next) => {
      listener = next;
      return () => {};
    },
  };
  const settled = () => act(async () => jest.advanceTimersByTime(100));
  return {
    history,
    entries: () => entries.map((entry, index) => (index === shown ? `(${entry.address})` : entry.address)),
    dropOldest: () => {
      entries = entries.slice(1);
      shown -= 1;
    },
    press: async (steps: 1 | -1) => {
      history.go(steps);
      await settled();
    },
    escape: async () => {
      act(() => listener.escapePressed());
      await settled();
    },
    settled,
  };
};

type Browser = ReturnType<typeof createBrowser>;

/** Loads the app anew, as a reload does. */
const load = async ({ history, settled }: Browser, isLocked = () => false) => {
  const trail = createBrowserTrail(history, {
    openState,
    resetRoot: (state) => rootNavigation.resetRoot(state),
    goBack: () => rootNavigation.goBack(),
  });
  const sync = () => trail.sync(tabAddresses);
  const app = render(
    <NavigationContainer
      ref={rootNavigation}
      initialState={trail.opening(tabAddresses)}
      onReady={sync}
      onStateChange={sync}
    >
      <EmptyTabs />
    </NavigationContainer>,
  );
  trail.start(isLocked);
  await settled();
  return app;
};

const follow = async ({ settled }: Browser, action: NavigationAction) => {
  act(() => rootNavigation.dispatch(action));
  await settled();
};
const screenName = () => rootNavigation.getCurrentRoute()?.name;

test('the browser’s back closes what is on top, and forward opens it again', async () => {
  const browser = createBrowser('/');
  await load(browser);
  await follow(browser, openInTab('Train', 'Routines'));
  expect(browser.entries()).toEqual(['/today', '/train', '(/train/routines)']);
  await browser.press(-1);
  expect(screenName()).toBe('TrainDashboard');
  await browser.press(1);
  expect(screenName()).toBe('Routines');

  await browser.escape();
  expect(browser.entries()).toEqual(['/today', '(/train)', '/train/routines']);
  await browser.escape();
  expect(screenName()).toBe('TrainDashboard');

  await follow(browser, openTab('Fuel'));
  expect(browser.entries()[1]).toBe('(/food)');
  await browser.press(-1);
  expect(screenName()).toBe('TodayHome');
});

test('an address opens its page with those beneath, and a record stays out of it', async () => {
  const browser = createBrowser('/more/progress/compare?fromId=a%20b');
  const app = await load(browser);
  expect(rootNavigation.getCurrentRoute()).toMatchObject({
    name: 'MeasurementCompare',
    params: { fromId: 'a b' },
  });
  expect(browser.entries()).toEqual([
    '/today',
    '/more',
    '/more/progress',
    '(/more/progress/compare?fromId=a+b)',
  ]);

  await browser.press(-1);
  await browser.press(-1);
  await follow(browser, openInTab('More', 'TimelineEvent', { event: { id: 'e' } as TimelineEvent }));
  expect(browser.entries()).toEqual(['/today', '/more', '(/more)']);
  app.unmount();
  await load(browser);
  expect(screenName()).toBe('MoreHub');
  await browser.press(-1);
  expect(screenName()).toBe('TodayHome');
});

test('beneath a page that shares its address, and that another tab opened, lies the first screen', async () => {
  const browser = createBrowser('/');
  await load(browser);
  await follow(browser, openInTab('More', 'TimelineEvent', { event: { id: 'e' } as TimelineEvent }));
  expect(browser.entries()).toEqual(['/today', '/more', '(/more)']);
  await browser.press(-1);
  expect(screenName()).toBe('MoreHub');
  await browser.press(-1);
  expect(screenName()).toBe('TodayHome');
});

test.each([
  ['/train/activity?kind=swim', 'TrainDashboard'],
  ['/train/workout', 'TrainDashboard'],
  ['/login', 'TodayHome'],
])('%s, which nothing can show, opens %s', async (address, expected) => {
  await load(createBrowser(address));
  expect(screenName()).toBe(expected);
});

test('a tab opens also when the browser has dropped the entry of its first screen', async () => {
  const browser = createBrowser('/train/routines');
  await load(browser);
  browser.dropOldest();
  await follow(browser, openTab('Today'));
  expect([screenName(), browser.entries()]).toEqual(['TodayHome', ['/train', '(/today)']]);
  await browser.press(-1);
  expect(screenName()).toBe('TrainDashboard');
});

test('beneath the lock the browser moves nothing', async () => {
  const browser = createBrowser('/train/routines');
  await load(browser, () => true);
  await browser.press(-1);
  await browser.escape();
  expect(screenName()).toBe('Routines');
  expect(browser.entries()).toEqual(['/today', '/train', '(/train/routines)']);
});

import type { NavigationState, ParamListBase, PartialState } from '@react-navigation/native';
import { type BrowserHistory, browserHistory } from '../platform/browserHistory';
import { type Addresses, pagesOf, stateAt } from './addresses';
import { openState, rootNavigation } from './rootNavigation';

type AnyState = NavigationState | PartialState<NavigationState>;

type Navigation = {
  openState(): AnyState | undefined;
  resetRoot(state: AnyState): void;
  goBack(): void;
};

const liesOnAnother = ({ type, routes, index = routes.length - 1 }: AnyState): boolean => {
  const inner = routes[index]?.state;
  return (type === 'stack' && index > 0) || (inner !== undefined && liesOnAnother(inner));
};

/**
 * Keeps one entry of the browser's history for every page that going back in the app would come to. So the
 * browser's back closes what is on top, as a phone's does: also on screens without a back button, and also
 * when a link has opened a screen together with the one beneath it.
 */
export const createBrowserTrail = (browser: BrowserHistory, navigation: Navigation) => {
  let screens: Addresses<ParamListBase> = {};
  /** The entry of the lowest page. Any below it are from before the browser last loaded the app. */
  let base = 0;
  let shown = -1;
  /** Whose page each entry holds, where that is known. */
  let keys: (string | undefined)[] = [];
  /** What the app showed at each entry, for the way forward. */
  let states: (AnyState | undefined)[] = [];
  let isPlaced = false;
  let isTravelling = false;

  const position = () => browser.position() ?? shown + 1;

  const travel = (steps: number) => {
    isTravelling = true;
    browser.go(steps);
  };

  const sync = () => {
    const state = navigation.openState();
    if (!state || isTravelling) return;
    const pages = pagesOf(state, screens);
    const top = pages.length - 1;

    shown = position();
    if (!isPlaced || shown < base) {
      base = shown >= top ? shown - top : shown;
      keys = [];
      isPlaced = true;
    }
    let height = shown - base;
    const changed = pages.findIndex(({ key }, index) => {
      const written = keys[base + index];
      return written && key && written !== key;
    });
    const standing = Math.min(height, top, changed < 0 ? top : changed);
    if (standing < height) {
      if (browser.holds(standing - height)) return travel(standing - height);
      // A full history drops entries from between others: so far away now lies a page from an earlier loading.
      height = standing;
      base = shown - height;
      keys = [];
    }

    for (const [index, { key, address }] of pages.slice(height).entries()) {
      if (index > 0) {
        shown += 1;
        states.length = shown;
        browser.push(shown, address);
      } else if (browser.position() === null || browser.address() !== address) {
        browser.replace(shown, address);
      }
      keys[shown] = key;
    }
    states[shown] = state;
  };

  /** The member has used the browser's buttons. */
  const follow = (isLocked: boolean) => {
    if (isTravelling) {
      isTravelling = false;
      return sync();
    }
    const before = navigation.openState();
    const target = position();
    const steps = shown - target;
    if (!before || steps === 0) return;
    if (isLocked || (steps > 0 && browser.closeDialog())) return travel(steps);

    const [page, beneath] = pagesOf(before, screens).reverse();
    const known = states[target];
    const isFromBeforeReload = !known && !keys[target];
    if (steps > 0 && target > 0 && isFromBeforeReload && browser.address() === page?.address) {
      // It would only show the same page once more.
      shown = target;
      return browser.go(-1);
    }
    const wanted = known ?? stateAt(browser.address(), screens);
    if (steps === 1 && beneath?.address === browser.address()) {
      navigation.goBack();
    } else if (wanted) {
      isPlaced &&= known !== undefined;
      navigation.resetRoot(wanted);
    } else if (steps > 0) {
      // An entry from another part of the app, such as the sign-in pages: it now shows what is on screen.
      isPlaced = false;
      return sync();
    }
    // Also when nothing has changed, because a screen asks before it closes: its entry then comes back.
    sync();
  };

  return {
    /** What the browser's address asks for, when the app opens on these screens. */
    opening: (of: Addresses<ParamListBase>) => stateAt(browser.address(), of) ?? undefined,

    /** After every change of what the app shows. */
    sync(of: Addresses<ParamListBase>) {
      // Another member, or nobody: what the last one saw is gone.
      if (of !== screens) states = [];
      screens = of;
      sync();
    },

    start: (isLocked: () => boolean) =>
      browser.subscribe({
        moved: () => follow(isLocked()),
        escapePressed: () => {
          const state = navigation.openState();
          if (state && !isLocked() && liesOnAnother(state)) navigation.goBack();
        },
      }),
  };
};

export const browserTrail =
  browserHistory &&
  createBrowserTrail(browserHistory, {
    openState,
    resetRoot: (state) => rootNavigation.resetRoot(state),
    goBack: () => rootNavigation.goBack(),
  });

import type { BrowserHistory } from './browserHistory';

/**
 * One that slides away counts as well: what was meant for it mustn't leave the page beneath. One that waits with its page for the
 * member to come back takes no room.
 */
const dialogIsShown = () =>
  [...document.querySelectorAll('dialog')].some((dialog) => dialog.getClientRects().length > 0);

/** Leaves the text field that has the keyboard, so that Escape can't throw away what is being typed. */
const leaveTextField = () => {
  const focused = document.activeElement;
  if (!(focused instanceof HTMLElement) || !focused.matches('input:not([type=checkbox]), textarea'))
    return false;
  focused.blur();
  return true;
};

type Entries = { currentEntry: { index: number } | null; entries(): { sameDocument: boolean }[] };

/** Not every browser tells of them. */
const knownEntries = (): Entries | undefined => (window as { navigation?: Entries }).navigation;

export const browserHistory: BrowserHistory | null = {
  address: () => window.location.pathname + window.location.search,
  position: () => window.history.state?.position ?? null,
  replace: (position, address) => window.history.replaceState({ position }, '', address),
  push: (position, address) => window.history.pushState({ position }, '', address),
  holds(steps) {
    const known = knownEntries();
    if (!known?.currentEntry) return true;
    return known.entries()[known.currentEntry.index + steps]?.sameDocument ?? false;
  },
  go: (steps) => window.history.go(steps),
  closeDialog() {
    if (!dialogIsShown()) return false;
    // The newest stands last in the page. It is asked as Escape asks it, and decides itself.
    const onTop = [...document.querySelectorAll('dialog:modal')].at(-1);
    onTop?.dispatchEvent(new Event('cancel', { cancelable: true }));
    return true;
  },
  subscribe({ moved, escapePressed }) {
    const pressed = ({ key, repeat, isComposing }: KeyboardEvent) => {
      if (key !== 'Escape' || repeat || isComposing || dialogIsShown()) return;
      if (!leaveTextField()) escapePressed();
    };
    window.addEventListener('popstate', moved);
    // On the way down to the field: text fields keep their keys to themselves.
    window.addEventListener('keydown', pressed, true);
    return () => {
      window.removeEventListener('popstate', moved);
      window.removeEventListener('keydown', pressed, true);
    };
  },
};

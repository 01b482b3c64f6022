import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * For each screen that is kept open the keys of its route and of the section around it, which another screen may keep open as
 * well.
 */
const keptOpen = new Set<readonly string[]>();

export const isKeptOpen = ({ key }: { key: string }) => [...keptOpen].some((keys) => keys.includes(key));

/**
 * Keeps a screen open that would lose what the member is doing: until the function that this gives is called, going back is the
 * only way to close it. A tab that is pressed again and a notice that opens the tab's first screen end at it.
 */
export const keepOpen = (...routeKeys: string[]) => {
  keptOpen.add(routeKeys);
  return () => {
    keptOpen.delete(routeKeys);
  };
};

const CLOSING_OTHERS = new Set(['NAVIGATE', 'POP_TO', 'POP_TO_TOP']);

/**
 * A stack's `UNSTABLE_router`, which closes nothing that is kept open. Its screens can't do this by themselves: what a link
 * opens in another tab is worked out without asking them.
 */
export const guardKeptOpen = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const next = original.getStateForAction(state, action, options);
    const index = state.routes.map(isKeptOpen).lastIndexOf(true);
    const isClosed = index >= 0 && next?.routes.every(({ key }) => key !== state.routes[index]!.key);
    if (!isClosed || !CLOSING_OTHERS.has(action.type)) return next;
    return { ...state, index, routes: state.routes.slice(0, index + 1) };
  },
});

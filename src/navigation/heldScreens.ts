import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** For each held screen the keys of its route and of the section around it, which another screen may hold as well. */
const held = new Set<readonly string[]>();

export const isHeld = ({ key }: { key: string }) => [...held].some((keys) => keys.includes(key));

/**
 * For a screen that would lose what the member is doing: until the answer is called, going back is the only way
 * to close it. A tab that is pressed again and a notice that opens the tab's first screen end at it.
 */
export const holdScreen = (...routeKeys: string[]) => {
  held.add(routeKeys);
  return () => {
    held.delete(routeKeys);
  };
};

const CLOSING_OTHERS = new Set(['NAVIGATE', 'POP_TO', 'POP_TO_TOP']);

/**
 * A stack's `UNSTABLE_router`. Its screens can't do this by themselves: what a link opens in another tab is
 * worked out without asking them.
 */
export const keepHeldScreens = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const next = original.getStateForAction(state, action, options);
    const index = state.routes.map(isHeld).lastIndexOf(true);
    const isClosed = index >= 0 && next?.routes.every(({ key }) => key !== state.routes[index]!.key);
    if (!isClosed || !CLOSING_OTHERS.has(action.type)) return next;
    return { ...state, index, routes: state.routes.slice(0, index + 1) };
  },
});

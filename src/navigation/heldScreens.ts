import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/** Keys of routes. */
const held = new Set<string>();

/**
 * For a screen that would lose what the member is doing: until the answer is called, going back is the only way
 * to close it. A tab that is pressed again and a notice that opens the tab's first screen leave it open.
 */
export const holdScreen = (routeKey: string) => {
  held.add(routeKey);
  return () => {
    held.delete(routeKey);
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
    if (!next || !CLOSING_OTHERS.has(action.type)) return next;
    const staysOpen = (key: string) => next.routes.some((route) => route.key === key);
    return state.routes.some(({ key }) => held.has(key) && !staysOpen(key)) ? state : next;
  },
});

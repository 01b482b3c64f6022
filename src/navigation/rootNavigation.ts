import {
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import type { RootRoutes } from './routes';

type AnyState = NavigationState | PartialState<NavigationState>;

/** Navigates from outside the screens; every container that the root navigator builds is given it. */
export const rootNavigation = createNavigationContainerRef<RootRoutes>();

const restorable = (live: AnyState, kept?: AnyState): PartialState<NavigationState> => {
  const routes = live.routes.map((route) => {
    const before = kept?.routes.find(({ key }) => key === route.key)?.state;
    const inner = route.state ?? before;
    // Where there is a stack, the parameters that once opened a screen in it would open that screen again.
    return inner ? { ...route, params: undefined, state: restorable(inner, before) } : route;
  });
  return { ...live, stale: true, routes } as PartialState<NavigationState>;
};

/**
 * What is open, in a form from which it can be opened again. The container itself forgets the stacks of tabs
 * that it has not shown since it was built.
 */
export const openState = () => {
  // The browser's buttons work before there is anything to go back from.
  const live = rootNavigation.current?.getRootState();
  return live && restorable(live, rootNavigation.getState());
};

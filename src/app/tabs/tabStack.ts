import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { keepHeldScreens } from '../../navigation/heldScreens';
import { openWorkoutsOnce } from '../../navigation/openWorkouts';
import { openOwnPages } from '../../navigation/ownPages';
import { pageLayout } from './pageLayout';

/** What all stacks of the tabs have in common. */
export const tabStack = {
  screenOptions: { headerShown: false },
  screenLayout: pageLayout,
  UNSTABLE_router: <State extends NavigationState, Action extends NavigationAction>(
    original: Router<State, Action>,
  ) => {
    const ownPages = { ...original, ...openOwnPages(original) };
    return keepHeldScreens({ ...ownPages, ...openWorkoutsOnce(ownPages) });
  },
};

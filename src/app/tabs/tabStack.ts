import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { guardKeptOpen } from '../../navigation/keptOpen';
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
    return guardKeptOpen({ ...ownPages, ...openWorkoutsOnce(ownPages) });
  },
};

import { CommonActions, type NavigationAction } from '@react-navigation/native';
import type { TabName, TabStacks } from './tabRoutes';

/** Where each tab's stack begins. */
export const FIRST_SCREENS = {
  Today: 'TodayHome',
  Train: 'TrainDashboard',
  Fuel: 'FuelDashboard',
  Recover: 'RecoverHub',
  More: 'MoreHub',
} as const satisfies { [Tab in TabName]: keyof TabStacks[Tab] };

type Params<Routes, Screen extends keyof Routes> = undefined extends Routes[Screen]
  ? [params?: Routes[Screen]]
  : [params: Routes[Screen]];

/** Switches to a tab as the member left it; for `navigation.dispatch`, from anywhere in the tabs. */
export const openTab = (tab: TabName): NavigationAction => CommonActions.navigate(tab);

/**
 * Opens a screen of another tab, for `navigation.dispatch` of any screen. The tab's first screen lies
 * beneath, so that going back ends there; the first screen itself opens with nothing above it.
 */
export const openInTab = <Tab extends TabName, Screen extends keyof TabStacks[Tab] & string>(
  tab: Tab,
  screen: Screen,
  ...[params]: Params<TabStacks[Tab], Screen>
): NavigationAction => {
  const first: string = FIRST_SCREENS[tab];
  return CommonActions.navigate(
    tab,
    screen === first ? { screen, pop: true } : { screen, params, initial: false },
  );
};

import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { exitTaskToHome, FOCUSED_TASK_ROUTES } from './focusedTasks';
import { rootNavigation } from './rootNavigation';
import type { TabName, TabStacks } from './tabRoutes';

/** Where each tab's stack begins. */
const FIRST_SCREENS = {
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

type InnerScreen<Tab extends TabName> = Exclude<keyof TabStacks[Tab] & string, (typeof FIRST_SCREENS)[Tab]>;

/**
 * Opens a screen of another tab, for `navigation.dispatch` of any screen. The tab's first screen lies
 * beneath, so that going back ends there. To be called at each press: an action that has opened its screen
 * once only switches to the tab.
 */
export const openInTab = <Tab extends TabName, Screen extends InnerScreen<Tab>>(
  tab: Tab,
  screen: Screen,
  ...[params]: Params<TabStacks[Tab], Screen>
): NavigationAction => CommonActions.navigate(tab, { screen, params, initial: false });

/**
 * Switches to a tab and closes what lies above its first screen. A screen that asks before it closes, such
 * as a running workout, is in front by then and asks. With `sparesTasks` the tab stays as it is where the
 * member is in the middle of something.
 */
export const openFirstScreen = (tab: TabName, { sparesTasks = false } = {}) => {
  rootNavigation.dispatch(openTab(tab));
  const stack = rootNavigation.getRootState()?.routes.find(({ name }) => name === tab)?.state;
  if (stack?.key === undefined) return; // opened for the first time, it begins there
  const { key, routes } = stack;
  if (sparesTasks && routes.some(({ name }) => FOCUSED_TASK_ROUTES.has(name))) return;
  exitTaskToHome(
    { getState: () => ({ key, routes }), dispatch: rootNavigation.dispatch },
    FIRST_SCREENS[tab],
  );
};

import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import type { FuelRoutes, RecoverRoutes, TrainRoutes } from './tabRoutes';

/** What a member does with full attention: the tab bar makes room. */
export const FOCUSED_TASK_ROUTES: ReadonlySet<string> = new Set<
  keyof TrainRoutes | keyof RecoverRoutes | keyof FuelRoutes
>([
  'ActiveWorkout',
  'SetRestTracker',
  'ExerciseSwap',
  'WorkoutComplete',
  'GuidedSession',
  'GuidedBreathing',
  'LogMeal',
  'ConfirmFoodEstimate',
  'BarcodeScanner',
  'SnapMeal',
  'RecipeCookMode',
]);

type StackHandle<Screen extends string> = {
  getState(): { key: string; routes: readonly { name: Screen }[] };
  dispatch(action: NavigationAction): void;
};

/** Ends a task at the first screen of its tab, also when the task was opened without that screen beneath. */
export const exitTaskToHome = <Screen extends string>(
  navigation: StackHandle<Screen>,
  home: NoInfer<Screen>,
) => {
  const { key, routes } = navigation.getState();
  if (routes.length === 1 && routes[0]?.name === home) return;
  const action =
    routes[0]?.name === home
      ? StackActions.popToTop()
      : CommonActions.reset({ index: 0, routes: [{ name: home }] });
  navigation.dispatch({ ...action, target: key });
};

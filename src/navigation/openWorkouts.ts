import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { TrainRoutes } from './tabRoutes';

/** What a member opens from a running workout, and may be typing into. */
const PAGES_OF_WORKOUT: ReadonlySet<string> = new Set<keyof TrainRoutes>(['SetRestTracker', 'ExerciseSwap']);

type Opened = { name?: string; params?: object };

const workoutOf = ({ name, params }: Opened) =>
  name === 'ActiveWorkout' ? (params as TrainRoutes['ActiveWorkout'] | undefined)?.sessionId : undefined;

/**
 * For a stack's router: a running workout is open once. Whoever comes back to it, say from Today, finds what they
 * were typing, and no second one stays beneath to ask before it closes when the workout has long been finished.
 */
export const openWorkoutsOnce = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const isReplacing = action.type === 'REPLACE';
    const sessionId = workoutOf((action.payload ?? {}) as Opened);
    if (!sessionId || !(isReplacing || action.type === 'NAVIGATE')) {
      return original.getStateForAction(state, action, options);
    }
    const { routes } = state;
    const first = routes.findIndex((route) => workoutOf(route) === sessionId);
    if (first < 0) return original.getStateForAction(state, action, options);
    const end = routes.findIndex(({ name }, index) => index > first && !PAGES_OF_WORKOUT.has(name));
    const open = routes.slice(first, end < 0 ? undefined : end);
    const others = routes.filter(
      (route) => !open.includes(route) && !(isReplacing && route.key === action.source),
    );
    return { ...state, index: others.length + open.length - 1, routes: [...others, ...open] };
  },
});

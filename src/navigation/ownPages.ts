import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { FuelRoutes, MoreRoutes, ProgressRoutes, RecoverRoutes, TrainRoutes } from './tabRoutes';

type Routes = TrainRoutes & FuelRoutes & RecoverRoutes & MoreRoutes & ProgressRoutes;

/**
 * Which parameters say what a page is about, where not all of them do. The others only say how it opens, or repeat a name: the
 * page that is open stays, with what was typed.
 */
const SUBJECTS: Partial<Record<string, readonly string[]>> = {
  BarcodeScanner: [],
  CoachDiscovery: [],
  FormAnalysis: [],
  GuidedBreathing: [],
  HealthReadings: [],
  Learn: [],
  LogMeal: [],
  MeasurementCompare: [],
  MessageThread: ['professionalId'],
  ProgressSection: [],
  RateSession: ['bookingId'],
  Security: [],
  SessionSets: ['sessionId'],
  SnapMeal: [],
  SupportTicketForm: [],
  SyncDashboard: [],
  TimelineMonth: [],
  WorkoutComplete: ['sessionId'],
} satisfies { [Name in keyof Routes]?: (keyof NonNullable<Routes[Name]>)[] };

/**
 * Nothing is typed on these, so that the next one takes the place of the one on top. Else the way back from today's workout, or
 * from a dose that is marked, would lead through those of before.
 */
const MAKING_ROOM: ReadonlySet<string> = new Set<keyof Routes>([
  'ExerciseDetail',
  'MedicineOccurrence',
  'ProgramDetail',
  'WorkoutDetail',
]);

const subjectOf = (name: string, params: object = {}) => {
  const names = SUBJECTS[name];
  const subject = Object.entries(params)
    .filter(([key, value]) => value !== undefined && (names?.includes(key) ?? true))
    // A record stays the same one when it is changed.
    .map(([key, value]) => [key, value?.id ?? value])
    .sort();
  return subject.length > 0 ? JSON.stringify(subject) : undefined;
};

type Opened = { name: string; params?: object };

/**
 * For a stack's router: each reminder, exercise or ticket has a page of its own. By itself, a stack only gives the page on top
 * other parameters. It would go on showing the first reminder, and delete the second.
 */
export const openOwnPages = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    if (action.type !== 'NAVIGATE') return original.getStateForAction(state, action, options);
    const { name, params } = action.payload as Opened;
    const top = state.routes[state.index];
    const subject = subjectOf(name, params);
    if (subject === undefined) {
      // A new reminder has no subject yet, and needs a form of its own all the same.
      const isAnother = top?.name === name && subjectOf(name, top.params) !== undefined;
      return original.getStateForAction(state, isAnother ? { ...action, type: 'PUSH' } : action, options);
    }
    const getId = (page: { params?: object }) => subjectOf(name, page.params);
    const routeGetIdList = { ...options.routeGetIdList, [name]: getId };
    const makesRoom = MAKING_ROOM.has(name) && top?.name === name && getId(top) !== subject;
    const beneath = { ...state, index: state.index - 1, routes: state.routes.slice(0, -1) };
    return original.getStateForAction(makesRoom ? beneath : state, action, { ...options, routeGetIdList });
  },
});

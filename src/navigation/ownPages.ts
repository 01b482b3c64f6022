import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { isKeptOpen } from './keptOpen';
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
 * The next one takes the place of the one on top, unless something is being written there. Else the way back from today's workout,
 * or from a dose that is marked, would lead through those of before, and a form that closes would uncover another that looks alike.
 */
const MAKING_ROOM: ReadonlySet<string> = new Set<keyof Routes>([
  'CoachProfileDetail',
  'ExerciseDetail',
  'MedicationForm',
  'MedicineOccurrence',
  'ProgramDetail',
  'ReminderForm',
  'RoutineEditor',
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
    const subject = subjectOf(name, params);
    const top = state.routes[state.index];
    const isAnother = top?.name === name && subjectOf(name, top.params) !== subject;
    const makesRoom = isAnother && MAKING_ROOM.has(name) && !isKeptOpen(top);
    const open = makesRoom ? { ...state, index: state.index - 1, routes: state.routes.slice(0, -1) } : state;
    if (subject === undefined) {
      // A new reminder has no subject yet, and needs a form of its own all the same.
      return original.getStateForAction(open, isAnother ? { ...action, type: 'PUSH' } : action, options);
    }
    const getId = (page: { params?: object }) => subjectOf(name, page.params);
    const routeGetIdList = { ...options.routeGetIdList, [name]: getId };
    return original.getStateForAction(open, action, { ...options, routeGetIdList });
  },
});

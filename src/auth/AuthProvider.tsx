import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { type AppLock, type AppLockState, createAppLock } from './appLock';
import { createSession, type Session } from './session';
import type { SessionState } from './sessionStore';
import type { SessionTask } from './sessionTask';

export type AuthContextValue = SessionState &
  Session['actions'] &
  AppLockState &
  AppLock['actions'] & { isAuthenticated: boolean };

const AuthContext = createContext<AuthContextValue | null>(null);

type Door = { lock: AppLock; session: Session };
const doors = new WeakMap<SessionTask[], Door>();

/**
 * One for as long as the script runs. Android can close the app's window and open another one meanwhile: a sign-in that
 * still waits for its answer must not know less of who has come since than the pages do.
 */
const doorFor = (tasks: SessionTask[]): Door => {
  const known = doors.get(tasks);
  if (known) return known;
  const lock = createAppLock();
  const door = { lock, session: createSession([{ signingIn: lock.memberSignsIn }, ...tasks]) };
  doors.set(tasks, door);
  return door;
};

export const AuthProvider = ({ tasks, children }: { tasks: SessionTask[]; children: ReactNode }) => {
  const [{ lock, session }] = useState(() => doorFor(tasks));
  const state = useSyncExternalStore(session.subscribe, session.state);
  const lockState = useSyncExternalStore(lock.subscribe, lock.state);
  useEffect(() => lock.start(), [lock]);
  useEffect(() => session.start(), [session]);

  const value = useMemo(
    () => ({
      ...state,
      ...session.actions,
      ...lockState,
      ...lock.actions,
      // Nothing may show before the app knows whether it is locked.
      isLoading: state.isLoading || !lockState.isBiometricHardwareChecked,
      isAuthenticated: state.user !== null,
    }),
    [session, state, lock, lockState],
  );
  return <AuthContext.Provider value={value}>{children}</AuthContext.Provider>;
};

export const useAuth = (): AuthContextValue => {
  const value = useContext(AuthContext);
  if (!value) throw new Error('useAuth must be used within an AuthProvider');
  return value;
};

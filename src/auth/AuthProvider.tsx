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
import { createSession, type Session, type SessionState } from './session';
import type { SessionTask } from './sessionTask';

export type AuthContextValue = SessionState &
  Session['actions'] &
  AppLockState &
  AppLock['actions'] & { isAuthenticated: boolean };

const AuthContext = createContext<AuthContextValue | null>(null);

export const AuthProvider = ({ tasks, children }: { tasks: SessionTask[]; children: ReactNode }) => {
  const [lock] = useState(createAppLock);
  const [session] = useState(() => createSession([{ signingIn: lock.memberSignsIn }, ...tasks]));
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

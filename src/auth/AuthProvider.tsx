import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { createSession, type Session, type SessionState } from './session';
import type { SessionTask } from './sessionTask';

export type AuthContextValue = SessionState & { isAuthenticated: boolean } & Session['actions'];

const AuthContext = createContext<AuthContextValue | null>(null);

export const AuthProvider = ({ tasks, children }: { tasks: SessionTask[]; children: ReactNode }) => {
  const [session] = useState(() => createSession(tasks));
  const state = useSyncExternalStore(session.subscribe, session.state);
  useEffect(() => session.start(), [session]);

  const value = useMemo(
    () => ({ ...state, isAuthenticated: state.user !== null, ...session.actions }),
    [session, state],
  );
  return <AuthContext.Provider value={value}>{children}</AuthContext.Provider>;
};

export const useAuth = (): AuthContextValue => {
  const value = useContext(AuthContext);
  if (!value) throw new Error('useAuth must be used within an AuthProvider');
  return value;
};

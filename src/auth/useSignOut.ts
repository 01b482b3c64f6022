import { useState } from 'react';
import { useAuth } from './AuthProvider';
import { signOutUnlessAsked } from './askBeforeSignOut';

/** For a button that signs out. Without the server that takes its time. */
export const useSignOut = () => {
  const { logout } = useAuth();
  const [isLeaving, setIsLeaving] = useState(false);
  const leave = () =>
    signOutUnlessAsked(() => {
      setIsLeaving(true);
      logout().finally(() => setIsLeaving(false));
    });
  return { leave, isLeaving };
};

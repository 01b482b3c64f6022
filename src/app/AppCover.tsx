import { type ReactNode, useLayoutEffect } from 'react';
import { BackHandler, Modal } from 'react-native';
import { appCover } from '../platform/appCover';

type AppCoverProps = { label: string; children: ReactNode };

/**
 * Lies over everything that is open, sheets and dialogs too: on Android those are windows of their own, and
 * so is this one, the newest. What lies beneath stays as it was and out of reach.
 */
export const AppCover = ({ label, children }: AppCoverProps) => {
  useLayoutEffect(() => {
    appCover.set(true);
    return () => appCover.set(false);
  }, []);
  return (
    <Modal
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      // Going back leads out of the app, never to what is covered.
      onRequestClose={BackHandler.exitApp}
    >
      {children}
    </Modal>
  );
};

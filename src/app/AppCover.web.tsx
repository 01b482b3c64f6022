import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { appCover } from '../platform/appCover';
import { WHOLE_WINDOW } from '../ui/dialogs/wholeWindow';

type AppCoverProps = { label: string; children: ReactNode };

const keepEscape = (event: KeyboardEvent) => {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
};

/**
 * The browser's own dialog, as sheets are: the newest lies on top and makes the rest of the page inert, so that
 * no pointer, no key and no screen reader gets there.
 */
export const AppCover = ({ label, children }: AppCoverProps) => {
  const dialog = useRef<HTMLDialogElement>(null);

  // Closed while it is still in the page, the dialog gives the keyboard back to where it was.
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    appCover.set(true);
    window.addEventListener('keydown', keepEscape, true);
    return () => {
      window.removeEventListener('keydown', keepEscape, true);
      element?.close();
      appCover.set(false);
    };
  }, []);

  return (
    <dialog
      ref={dialog}
      aria-label={label}
      // Browsers have more ways to close a dialog, such as the back gesture of a phone.
      onCancel={(event) => event.preventDefault()}
      onClose={() => dialog.current?.showModal()}
      style={{ ...WHOLE_WINDOW, overflow: 'auto' }}
    >
      {children}
    </dialog>
  );
};

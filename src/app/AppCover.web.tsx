import { type ReactNode, useLayoutEffect, useRef } from 'react';

type AppCoverProps = { label: string; children: ReactNode };

const keepEscape = (event: KeyboardEvent) => {
  if (event.key !== 'Escape') return;
  event.preventDefault();
  event.stopPropagation();
};

/**
 * A dialog of the browser's own lies over everything, also over what opens later, and makes the rest of the
 * page inert: no pointer, no key and no screen reader gets there.
 */
export const AppCover = ({ label, children }: AppCoverProps) => {
  const dialog = useRef<HTMLDialogElement>(null);

  // Closed while it is still in the page, the dialog gives the keyboard back to where it was.
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    // Escape would close this dialog, or a sheet beneath it.
    window.addEventListener('keydown', keepEscape, true);
    window.addEventListener('keyup', keepEscape, true);
    return () => {
      window.removeEventListener('keydown', keepEscape, true);
      window.removeEventListener('keyup', keepEscape, true);
      element?.close();
    };
  }, []);

  return (
    <dialog
      ref={dialog}
      aria-label={label}
      // Browsers have more ways to close a dialog, such as the back gesture of a phone.
      onCancel={(event) => event.preventDefault()}
      onClose={() => dialog.current?.showModal()}
      style={{
        display: 'flex',
        width: '100%',
        maxWidth: 'none',
        height: '100%',
        maxHeight: 'none',
        padding: 0,
        border: 0,
      }}
    >
      {children}
    </dialog>
  );
};

import { type SyntheticEvent, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useReducedMotion } from '../motion/useReducedMotion';
import type { ModalProps } from './Modal';
import { useOpenUncovered } from './useOpenUncovered';
import { usePageIsOpen } from './usePageIsOpen';
import { WHOLE_WINDOW } from './wholeWindow';

const BELOW = { transform: 'translateY(100%)' };
const IN_PLACE = { transform: 'none' };
const SLIDE_IN = { duration: 250, easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)' };
const SLIDE_OUT = { duration: 250, easing: 'cubic-bezier(0.47, 0, 0.745, 0.715)' };

/**
 * The browser's own dialog: the newest lies on top and alone takes keys and touches. React Native's stand-in would keep
 * the keyboard until it has slid away, and take it from whatever was opened meanwhile.
 */
export function Modal({ visible = true, animationType, onRequestClose, children, ...named }: ModalProps) {
  const isOpen = useOpenUncovered(visible);
  const isPageOpen = usePageIsOpen();
  const isShown = isOpen && isPageOpen;
  const [drawn, setDrawn] = useState({ isOpen: false, isInPage: false, opening: 0 });
  if (isOpen !== drawn.isOpen) {
    setDrawn({ isOpen, isInPage: true, opening: drawn.opening + Number(isOpen) });
  }
  const { isInPage, opening } = drawn;
  const dialog = useRef<HTMLDialogElement>(null);
  const isStill = useReducedMotion();
  const slides = animationType === 'slide' && !isStill;

  useLayoutEffect(() => {
    const element = dialog.current;
    if (!isShown || !element) return;
    element.showModal();
    if (slides) element.animate([BELOW, IN_PLACE], SLIDE_IN);
    // Closed while it is still in the page, the dialog gives the keyboard back to where it was.
    return () => element.close();
  }, [isShown, slides]);

  useLayoutEffect(() => {
    if (isOpen || !isInPage) return;
    const leave = () => setDrawn((current) => ({ ...current, isInPage: current.isOpen }));
    if (!slides) return leave();
    const leaving = dialog.current?.animate([IN_PLACE, BELOW], { ...SLIDE_OUT, fill: 'forwards' });
    leaving?.addEventListener('finish', leave);
    return () => leaving?.cancel();
  }, [isOpen, isInPage, slides]);

  if (!isInPage) return null;
  const requestClose = (event: SyntheticEvent) => {
    // A file field within it tells of a cancelled choice by the same name.
    if (event.target !== dialog.current) return;
    event.preventDefault();
    onRequestClose();
  };
  return createPortal(
    <dialog
      // Each opening begins afresh, as on a phone, also while the last one is still on its way out.
      key={opening}
      {...named}
      ref={dialog}
      inert={!isOpen}
      onCancel={requestClose}
      // The second Escape in a row closes a dialog without asking, also one that needs an answer.
      onClose={() => isShown && dialog.current?.showModal()}
      style={{
        ...WHOLE_WINDOW,
        ...(!isPageOpen && { display: 'none' }),
        position: 'fixed',
        inset: 0,
        flexDirection: 'column',
        background: 'none',
      }}
    >
      {children}
    </dialog>,
    document.body,
  );
}

import { type ReactElement, type RefObject, useDeferredValue } from 'react';

type DrawnInStepsProps = {
  /** Whether there is a page to tap on already. */
  isOpen: RefObject<boolean>;
  children: ReactElement;
};

/** Shows a tap on a tab at once, and draws the new page after it in small steps that let further taps through. */
export const DrawnInSteps = ({ isOpen, children }: DrawnInStepsProps) =>
  useDeferredValue(true, !isOpen.current) ? children : null;

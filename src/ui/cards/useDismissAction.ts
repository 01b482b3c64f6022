import { createContext, useContext } from 'react';
import type { AccessibilityProps } from 'react-native';

export const DismissActionContext = createContext<AccessibilityProps | undefined>(undefined);

/**
 * What an item within SwipeToDismiss spreads on the element that a screen reader stops at, so that whoever
 * can't swipe finds the dismissal among that element's actions.
 */
export const useDismissAction = () => useContext(DismissActionContext);

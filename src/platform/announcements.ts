import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say a text that appears nowhere, or changes out of its sight. */
export type Announce = (text: string) => void;

export const announce: Announce = (text) => AccessibilityInfo.announceForAccessibility(text);

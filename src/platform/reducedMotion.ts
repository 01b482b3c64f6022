import { AccessibilityInfo } from 'react-native';

/** Whether the member has asked the phone, or the browser's system, to keep things still. */
export type IsMotionReduced = () => Promise<boolean>;

export const isMotionReduced: IsMotionReduced = () => AccessibilityInfo.isReduceMotionEnabled();

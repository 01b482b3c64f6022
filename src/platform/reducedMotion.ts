import { AccessibilityInfo } from 'react-native';
import { createListeners } from './createListeners';

/** Whether the member has asked the phone, or the browser's system, to keep things still. */
export type ReducedMotion = {
  /** On a phone only known a moment after the start; listeners hear of it. */
  isOn(): boolean;
  subscribe(listener: () => void): () => void;
};

let reduced = false;
const listeners = createListeners();
const hear = (now: boolean) => {
  reduced = now;
  listeners.tell();
};
AccessibilityInfo.addEventListener('reduceMotionChanged', hear);
AccessibilityInfo.isReduceMotionEnabled().then(hear, () => {});

export const reducedMotion: ReducedMotion = { isOn: () => reduced, subscribe: listeners.subscribe };

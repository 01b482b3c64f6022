import { useSyncExternalStore } from 'react';
import { reducedMotion } from '../../platform/reducedMotion';

/** Whether what moves only to please has to stand still. */
export const useReducedMotion = () =>
  useSyncExternalStore(reducedMotion.subscribe, reducedMotion.isOn, reducedMotion.isOn);

import { useSyncExternalStore } from 'react';
import type { LocalFlag } from '../lib/createLocalFlag';

export const useLocalFlag = ({ subscribe, current }: LocalFlag) =>
  useSyncExternalStore(subscribe, current, current);

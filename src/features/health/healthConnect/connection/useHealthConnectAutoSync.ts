import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onForeground } from '../../../../platform/onForeground';
import { autoSync } from './autoSync';

/** While it is on, readings arrive by themselves: at once, and whenever the member comes back to the app. */
export const useHealthConnectAutoSync = (isOn: boolean) => {
  const cache = useQueryClient();
  useEffect(() => {
    if (!isOn) return;
    void autoSync(cache);
    return onForeground(() => autoSync(cache));
  }, [cache, isOn]);
};

import { useEffect, useState } from 'react';
import { network } from '../../platform/network';

/** True only when that is certain: a wrong alarm is worse than a late one. */
export const useOffline = () => {
  const [offline, setOffline] = useState(network.isOffline);
  useEffect(() => network.subscribe(({ connected }) => setOffline(connected === false)), []);
  return offline;
};

import type { QueryClient } from '@tanstack/react-query';
import { saveAndRefresh } from '../../api/cache/saveAndRefresh';
import { FOLLOWING_WEIGHT } from '../../api/progress/followingWeight';
import { logMeasurement } from '../../api/progress/measurements';

/** Also for a weigh-in. */
export const saveMeasurement = (cache: QueryClient, values: Parameters<typeof logMeasurement>[0]) =>
  saveAndRefresh(cache, FOLLOWING_WEIGHT, () => logMeasurement(values));

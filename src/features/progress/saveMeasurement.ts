import type { QueryClient } from '@tanstack/react-query';
import { saveAndRefresh } from '../../api/cache/saveAndRefresh';
import { untilKnown } from '../../api/http/errors';
import { NUTRITION_TARGETS_KEY } from '../../api/nutrition/nutritionTargets';
import { HEALTHSPAN_KEY } from '../../api/progress/healthspan';
import { logMeasurement } from '../../api/progress/measurements';
import { PROGRESS_KEY } from '../../api/progress/progress';

/** What is worked out from a body's figures. The calories follow its weight. */
const FOLLOWING = [PROGRESS_KEY, HEALTHSPAN_KEY, NUTRITION_TARGETS_KEY];

/** Also for a weigh-in. */
export const saveMeasurement = (cache: QueryClient, values: Parameters<typeof logMeasurement>[0]) =>
  saveAndRefresh(cache, FOLLOWING, () => untilKnown(() => logMeasurement(values)));

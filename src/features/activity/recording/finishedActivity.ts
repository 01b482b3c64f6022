import type { ActivityInput } from '../../../api/activity/activities';
import type { translate as Translate } from '../../../i18n/translate';
import { type DisplayUnits, miToKm } from '../../../lib/measures/measures';
import { readDecimal } from '../../../lib/typedNumbers';
import { encodeRouteWithinLimit } from '../track/simplifyRoute';
import type { Recording } from './recording';

const LEAST_TRACKED_M = 10;
const LEAST_MS = 10_000;
const TYPED_KM = { min: 0.01, max: 1000 };
/** As the message names them. */
const MOST_TYPED = { km: '1000', mi: '620' };

export type FinishForm = { distanceText: string; notes: string; unit: DisplayUnits['distance'] };

type Finished = { activity: ActivityInput; error?: undefined } | { activity?: undefined; error: string };

/** What is sent to be saved, or what the member must mend first. */
export const finishedActivity = (
  recording: Pick<Recording, 'kind' | 'current' | 'route'>,
  { distanceText, notes, unit }: FinishForm,
  translate: typeof Translate,
  now: Date,
): Finished => {
  const { mode, bankedMs, startedAt, readout } = recording.current();
  const common = {
    kind: recording.kind,
    startedAt: new Date(startedAt ?? now).toISOString(),
    durationSeconds: Math.round(bankedMs / 1000),
  };
  const written = notes.trim() ? { notes: notes.trim() } : {};

  if (mode === 'manual') {
    const typed = readDecimal(distanceText) ?? 0;
    const km = unit === 'mi' ? miToKm(typed) : typed;
    if (!(km >= TYPED_KM.min && km <= TYPED_KM.max)) {
      const values = { unit, max: MOST_TYPED[unit] };
      return { error: translate('ui.train.activityTracker.enterDistance', values) };
    }
    if (common.durationSeconds * 1000 < LEAST_MS) {
      return { error: translate('ui.train.activityTracker.timerTooShort') };
    }
    const distanceMeters = Math.round(km * 1000);
    return { activity: { ...common, distanceMeters, source: 'manual', ...written } };
  }

  if (readout.distanceM < LEAST_TRACKED_M || bankedMs < LEAST_MS) {
    return { error: translate('ui.train.activityTracker.notEnoughTracked') };
  }
  const route = recording.route();
  return {
    activity: {
      ...common,
      distanceMeters: Math.round(readout.distanceM),
      elevationGainM: readout.elevationGainM,
      ...(route.length > 1 && { routePolyline: encodeRouteWithinLimit(route) }),
      source: 'tracked',
      ...written,
    },
  };
};

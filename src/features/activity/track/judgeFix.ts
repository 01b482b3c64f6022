import type { ActivityKind } from '../../../api/activity/activities';
import { haversineM } from '../../../lib/activity/geo';
import type { Position } from '../../../platform/location';

export type GpsFix = Position;

export type FixVerdict =
  { accepted: true } | { accepted: false; reason: 'invalid' | 'accuracy' | 'time' | 'speed' | 'jitter' };

export const MAX_ACCURACY_M = 30;
/** Nobody is faster, in metres a second: the position has jumped. */
export const MAX_SPEED_MPS: Record<ActivityKind, number> = { run: 12, ride: 25 };
/** Who stands still seems to take steps shorter than this. */
const JITTER_STEP_M = 1;

const refused = (reason: Extract<FixVerdict, { accepted: false }>['reason']): FixVerdict => ({
  accepted: false,
  reason,
});

/** Whether a position can be believed after the last one that was. */
export const judgeFix = (last: GpsFix | null, fix: GpsFix, kind: ActivityKind): FixVerdict => {
  const { lat, lon, accuracy } = fix;
  if (!Number.isFinite(lat) || !Number.isFinite(lon) || Math.abs(lat) > 90 || Math.abs(lon) > 180) {
    return refused('invalid');
  }
  if (accuracy !== undefined && (accuracy < 0 || accuracy > MAX_ACCURACY_M)) return refused('accuracy');
  if (last) {
    const seconds = (fix.t - last.t) / 1000;
    if (seconds <= 0) return refused('time');
    const metres = haversineM(last, fix);
    if (metres / seconds > MAX_SPEED_MPS[kind]) return refused('speed');
    // Between high houses the position wanders, too: about as far as it is uncertain.
    if (metres < Math.max(JITTER_STEP_M, accuracy ?? 0)) return refused('jitter');
  }
  return { accepted: true };
};

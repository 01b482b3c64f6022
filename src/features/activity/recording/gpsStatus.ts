import type { TextKey } from '../../../i18n/translate';
import type { RecordingState } from './recording';

const STRONG_M = 10;
const FAIR_M = 20;

type Status = { key: TextKey; isGood: boolean };

/** What the badge on the route says. */
export const gpsStatus = ({ phase, mode, isSignalLost, readout }: RecordingState): Status => {
  const { searching, accuracy } = readout;
  if (mode === 'manual') return { key: 'ui.train.activityTracker.manualTracking', isGood: false };
  const isGood = !isSignalLost && (accuracy === null || accuracy <= FAIR_M);
  if (phase === 'idle') return { key: 'ui.train.activityTracker.gpsReady', isGood };
  if (isSignalLost) return { key: 'ui.train.activityTracker.gpsSignalLost', isGood };
  if (searching) return { key: 'ui.train.activityTracker.gpsSearching', isGood };
  if (accuracy === null) return { key: 'ui.train.activityTracker.gpsTracking', isGood };
  if (accuracy <= STRONG_M) return { key: 'ui.train.activityTracker.gpsStrong', isGood };
  if (accuracy <= FAIR_M) return { key: 'ui.train.activityTracker.gpsFair', isGood };
  return { key: 'ui.train.activityTracker.gpsWeak', isGood };
};

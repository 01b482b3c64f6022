import type { translate as Translate } from '../../../i18n/translate';
import type { TrackerPhase } from './recording';

type Heard = { phase: TrackerPhase; splits: readonly number[]; isAudioOn: boolean };

/**
 * What to announce when some splits have been dealt with. Those that passed in silence stay unsaid, and of
 * several at once only the newest is said.
 */
export const splitCue = (dealtWith: number, { phase, splits, isAudioOn }: Heard) => {
  const before = phase === 'idle' ? 0 : dealtWith;
  const isNew = splits.length > before;
  return {
    dealtWith: isNew ? splits.length : before,
    isSpoken: isNew && isAudioOn && phase === 'running',
  };
};

/** "2 kilometres. Pace 5 minutes 7 seconds per kilometre." */
export const spokenSplit = (splits: readonly number[], translate: typeof Translate) => {
  const seconds = Math.round(splits.at(-1) ?? 0);
  return translate('ui.train.activityTracker.spokenSplit', {
    km: translate('ui.train.activityTracker.spokenKm', { count: splits.length }),
    minutes: translate('ui.train.activityTracker.spokenMinutes', { count: Math.floor(seconds / 60) }),
    seconds: translate('ui.train.activityTracker.spokenSeconds', { count: seconds % 60 }),
  });
};

import { translate } from '../../../i18n/translate';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { KIND_TEXTS } from '../kindTexts';
import { timeText } from './LiveFigures';
import type { Recording } from './recording';

/** Whoever has only looked, or pressed start by mistake, needs no question. */
const WORTH_KEEPING_MS = 60_000;

export const isWorthKeeping = ({ elapsedMs }: ReturnType<Recording['current']>) =>
  elapsedMs >= WORTH_KEEPING_MS;

/** Asks before a slip of the thumb throws a recording away. */
export const askToDiscard = (recording: Recording, discard: () => void) => {
  const state = recording.current();
  if (!isWorthKeeping(state)) return discard();
  confirmAction(
    translate(KIND_TEXTS[recording.kind].title),
    timeText(state),
    translate('ui.train.activityTracker.discardSession'),
    discard,
    true,
    translate('ui.train.activeWorkout.stay'),
  );
};
